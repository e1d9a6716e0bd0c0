import type { Locator } from '@playwright/test';

const pixel =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

/** Pictures that differ in size. */
export const pictures = (count: number) =>
  Array.from({ length: count }, (_, i) => ({
    name: `${i}.png`,
    mimeType: 'image/png',
    buffer: Buffer.concat([Buffer.from(pixel, 'base64'), Buffer.alloc(i)]),
  }));

/** Taps a button that asks for pictures, and gives it some. */
export async function choosePictures(button: Locator, count: number) {
  const chooser = button.page().waitForEvent('filechooser');
  await button.click();
  await (await chooser).setFiles(pictures(count));
}
