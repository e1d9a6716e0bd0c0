/*
 * Runs inside a worker and turns each job message into one reply. It loads the logo, paints the
 * photo, the logo and the text onto an offscreen canvas in that order, and encodes the canvas as
 * PNG. The reply has either `file` or `error`, which the page uses to tell success from failure.
 */
import { watermarkLayout } from './watermarkLayout';

export interface WatermarkJob {
  readonly photo: Blob;
  readonly logo: string;
  readonly text: string;
}

/** Draws and encodes in a worker, because this would block the page for a second. */
globalThis.onmessage = async ({ data }: MessageEvent<WatermarkJob>) => {
  try {
    globalThis.postMessage({ file: await draw(data) });
  } catch (error) {
    // A rejection in this async handler would not reach the page's `onerror`, and the page would
    // wait forever. So failures are sent as ordinary messages.
    globalThis.postMessage({ error: String(error) });
  }
};

async function draw({ photo, logo: address, text }: WatermarkJob): Promise<Blob> {
  const logoResponse = await fetch(address);
  // `createImageBitmap` turns the photo upright.
  const [picture, logo] = await Promise.all([
    createImageBitmap(photo),
    createImageBitmap(await logoResponse.blob()),
  ]);
  const canvas = new OffscreenCanvas(picture.width, picture.height);
  const context = canvas.getContext('2d')!;
  context.drawImage(picture, 0, 0);
  // For a photo of 1000 by 800 and a logo of 400 by 100, the logo is drawn 400 by 100 at left 575,
  // top 675.
  const layout = watermarkLayout(picture, logo);
  context.drawImage(logo, layout.logo.left, layout.logo.top, layout.logo.width, layout.logo.height);
  context.font = `600 ${layout.handle.fontSize}px sans-serif`;
  context.fillStyle = '#FFFFFF';
  // `layout.handle.right` is where the text ends, so longer handles grow to the left.
  context.textAlign = 'right';
  context.textBaseline = 'top';
  context.fillText(text, layout.handle.right, layout.handle.top);
  return canvas.convertToBlob({ type: 'image/png' });
}
