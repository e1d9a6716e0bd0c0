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

/** Chooses pictures of the computer in the panel that a button opens, and leaves it open. */
export async function choosePicturesInPanel(button: Locator, count: number) {
  const beside = button.page().getByRole('button', { name: 'choose another' });
  if (!(await beside.isVisible())) await button.click();
  await choosePictures(beside, count);
}

/** Taps a button that asks for pictures, and gives it some. */
export async function choosePictures(button: Locator, count: number) {
  const chooser = button.page().waitForEvent('filechooser');
  await button.click();
  await (await chooser).setFiles(pictures(count));
}
