import { createCanvas, loadImage } from '@napi-rs/canvas';
import type { Page, PageScreenshotOptions } from '@playwright/test';

const white =
  '<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"><rect width="9" height="9" fill="white"/></svg>';

/** Replaces all sample pictures by a white square. */
export const makePicturesWhite = (page: Page) =>
  page.route(/\/media\//, (route) => route.fulfill({ contentType: 'image/svg+xml', body: white }));

/** Returns the lowest red, green or blue value in a part of the page, from 0 to 255. */
export async function darkestPixel(page: Page, clip: NonNullable<PageScreenshotOptions['clip']>) {
  const part = await loadImage(await page.screenshot({ clip }));
  const canvas = createCanvas(part.width, part.height).getContext('2d');
  canvas.drawImage(part, 0, 0);
  return Math.min(...canvas.getImageData(0, 0, part.width, part.height).data);
}
