import { createCanvas } from '@napi-rs/canvas';
import type { Locator } from '@playwright/test';

const pixel =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

/** PNG files that differ in size, so that tests can tell them apart. */
export const pictures = (count: number) =>
  Array.from({ length: count }, (_, i) => ({
    name: `${i}.png`,
    mimeType: 'image/png',
    buffer: Buffer.concat([Buffer.from(pixel, 'base64'), Buffer.alloc(i)]),
  }));

type Files = ReturnType<typeof pictures>;

/** A JPEG with `place` in its Exif data. */
export function photoWithPlace(place: string) {
  const photo = createCanvas(9, 6).toBuffer('image/jpeg');
  const note = Buffer.from(`....Exif\0\0${place}`);
  note.writeUInt16BE(0xffe1);
  note.writeUInt16BE(note.length - 2, 2);
  const buffer = Buffer.concat([photo.subarray(0, 2), note, photo.subarray(2)]);
  return { name: 'photo.jpg', mimeType: 'image/jpeg', buffer };
}

/** Opens the media panel if necessary, and chooses files from the computer in it. The panel stays open. */
export async function choosePicturesInPanel(button: Locator, chosen: number | Files) {
  const beside = button.page().getByRole('button', { name: 'choose another' });
  if (!(await beside.isVisible())) await button.click();
  await choosePictures(beside, chosen);
}

/** Taps a button that opens a file dialog, and chooses files. */
export async function choosePictures(button: Locator, chosen: number | Files) {
  const chooser = button.page().waitForEvent('filechooser');
  await button.click();
  await (await chooser).setFiles(typeof chosen === 'number' ? pictures(chosen) : chosen);
}
