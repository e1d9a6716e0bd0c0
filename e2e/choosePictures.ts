import { createCanvas } from '@napi-rs/canvas';
import type { Locator } from '@playwright/test';

const pixel =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

/** Creates PNG files that differ in size, so that tests can tell them apart. */
export const createPictures = (count: number) =>
  Array.from({ length: count }, (_, i) => ({
    name: `${i}.png`,
    mimeType: 'image/png',
    buffer: Buffer.concat([Buffer.from(pixel, 'base64'), Buffer.alloc(i)]),
  }));

type Files = ReturnType<typeof createPictures>;

/** Creates a JPEG with a location in its Exif data. */
export function createPhotoWithLocation(location: string) {
  const jpeg = createCanvas(9, 6).toBuffer('image/jpeg');
  const exifSegment = Buffer.from(`....Exif\0\0${location}`);
  exifSegment.writeUInt16BE(0xffe1);
  exifSegment.writeUInt16BE(exifSegment.length - 2, 2);
  const buffer = Buffer.concat([jpeg.subarray(0, 2), exifSegment, jpeg.subarray(2)]);
  return { name: 'photo.jpg', mimeType: 'image/jpeg', buffer };
}

/** Opens the media panel if necessary, and chooses files from the computer in it. The panel stays open. */
export async function choosePicturesInPanel(button: Locator, files: number | Files) {
  const chooseButton = button.page().getByRole('button', { name: 'choose another' });
  if (!(await chooseButton.isVisible())) await button.click();
  await choosePictures(chooseButton, files);
}

/** Taps a button that opens a file dialog, and chooses files. */
export async function choosePictures(button: Locator, files: number | Files) {
  const fileChooser = button.page().waitForEvent('filechooser');
  await button.click();
  await (await fileChooser).setFiles(typeof files === 'number' ? createPictures(files) : files);
}
