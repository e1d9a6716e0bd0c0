/*
 * Turns SVG text into WebP bytes by letting a browser page draw it on a canvas of the requested
 * size.
 */
import type { Page } from '@playwright/test';

/** Renders an SVG picture in a browser. Returns a WebP picture. */
export async function renderSvg(page: Page, svg: string, width: number, height: number): Promise<Buffer> {
  const url = await page.evaluate(
    async ({ source, ...size }) => {
      const image = new Image();
      image.src = source;
      await image.decode();
      const canvas = Object.assign(document.createElement('canvas'), size);
      canvas.getContext('2d')!.drawImage(image, 0, 0, size.width, size.height);
      return canvas.toDataURL('image/webp', 0.55);
    },
    { source: `data:image/svg+xml,${encodeURIComponent(svg)}`, width, height },
  );
  // A data URL has its base64 data after the first comma, so the part before it is dropped.
  return Buffer.from(url.split(',')[1]!, 'base64');
}
