import { createCanvas } from '@napi-rs/canvas';
import { expect, test } from 'vitest';
import { removeJpegMetadata } from './removeJpegMetadata';

const segment = (marker: number, text: string) => {
  const bytes = Buffer.from(`....${text}`, 'latin1');
  bytes.writeUInt16BE(0xff00 + marker);
  bytes.writeUInt16BE(bytes.length - 2, 2);
  return bytes;
};
const jpeg = createCanvas(60, 40).toBuffer('image/jpeg');
const [start, rest] = [jpeg.subarray(0, 2), jpeg.subarray(2)];
const exifOf = (orientation: string) =>
  `Exif\0\0MM\0*\0\0\0\x08\0\x01\x01\x12\0\x03\0\0\0\x01\0${orientation}\0\0\0\0\0\0`;
const location = segment(0xe1, 'http://ns.adobe.com/xap/1.0/\0at home');
const secondPicture = Buffer.concat([start, location, rest]);

test.each([
  ['big-endian', `${exifOf('\x06')}at home`, '\x06'],
  ['little-endian', 'Exif\0\0II*\0\x08\0\0\0\x01\0\x12\x01\x03\0\x01\0\0\0\x06\0\0\0\0\0\0\0at home', '\x06'],
  ['broken', 'Exif\0\0at home', '\x01'],
])('removes all metadata of a photo but its orientation: %s Exif', async (_, exif, orientation) => {
  const photo = Buffer.concat([
    start,
    segment(0xe1, exif),
    location,
    segment(0xfe, 'at home'),
    rest,
    secondPicture,
  ]);
  const clean = Buffer.from(await removeJpegMetadata(Uint8Array.from(photo))!.arrayBuffer());
  expect(clean.includes('at home')).toBe(false);
  const remainingExif = segment(0xe1, exifOf(orientation));
  expect(clean.equals(Buffer.concat([start, remainingExif, rest]))).toBe(true);
});

test('returns undefined for a PNG, and keeps all data of a truncated JPEG', async () => {
  expect(removeJpegMetadata(Uint8Array.from(createCanvas(6, 4).toBuffer('image/png')))).toBeUndefined();
  const half = jpeg.subarray(0, jpeg.length - 30);
  const clean = Buffer.from(await removeJpegMetadata(Uint8Array.from(half))!.arrayBuffer());
  expect(clean.subarray(0, half.length).equals(half)).toBe(true);
});
