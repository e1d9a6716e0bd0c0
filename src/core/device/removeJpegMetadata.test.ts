import { createCanvas } from '@napi-rs/canvas';
import { expect, test } from 'vitest';
import { removeJpegMetadata } from './removeJpegMetadata';

const segment = (mark: number, text: string) => {
  const note = Buffer.from(`....${text}`, 'latin1');
  note.writeUInt16BE(0xff00 + mark);
  note.writeUInt16BE(note.length - 2, 2);
  return note;
};
const drawn = createCanvas(60, 40).toBuffer('image/jpeg');
const [start, rest] = [drawn.subarray(0, 2), drawn.subarray(2)];
const exifOf = (orientation: string) =>
  `Exif\0\0MM\0*\0\0\0\x08\0\x01\x01\x12\0\x03\0\0\0\x01\0${orientation}\0\0\0\0\0\0`;
const location = segment(0xe1, 'http://ns.adobe.com/xap/1.0/\0at home');
const second = Buffer.concat([start, location, rest]);

test.each([
  ['big-endian', `${exifOf('\x06')}at home`, '\x06'],
  ['little-endian', 'Exif\0\0II*\0\x08\0\0\0\x01\0\x12\x01\x03\0\x01\0\0\0\x06\0\0\0\0\0\0\0at home', '\x06'],
  ['broken', 'Exif\0\0at home', '\x01'],
])('removes all metadata of a photo but its orientation: %s Exif', async (_, exif, turned) => {
  const photo = Buffer.concat([start, segment(0xe1, exif), location, segment(0xfe, 'at home'), rest, second]);
  const clean = Buffer.from(await removeJpegMetadata(Uint8Array.from(photo))!.arrayBuffer());
  expect(clean.includes('at home')).toBe(false);
  const kept = segment(0xe1, exifOf(turned));
  expect(clean.equals(Buffer.concat([start, kept, rest]))).toBe(true);
});

test('returns undefined for a PNG, and keeps all data of a truncated JPEG', async () => {
  expect(removeJpegMetadata(Uint8Array.from(createCanvas(6, 4).toBuffer('image/png')))).toBeUndefined();
  const half = drawn.subarray(0, drawn.length - 30);
  const clean = Buffer.from(await removeJpegMetadata(Uint8Array.from(half))!.arrayBuffer());
  expect(clean.subarray(0, half.length).equals(half)).toBe(true);
});
