import { inflateSync } from 'node:zlib';
import { expect, test } from 'vitest';
import { findVideo, videoSize } from '../videos.ts';
import { boxesIn, inside, videoTrackOf } from './boxes.ts';
import { runsOf } from './fragments.ts';
import { readVideo } from './readVideo.ts';

/** Recorded by a browser, and therefore fragmented. */
const recorded = findVideo('harbour.mp4')!.bytes;

const bytesOf = ({ buffer, byteOffset, byteLength }: DataView) => Buffer.from(buffer, byteOffset, byteLength);
const numbers = (...values: number[]) =>
  Buffer.concat(
    values.map((value) => {
      const four = Buffer.alloc(4);
      four.writeUInt32BE(value);
      return four;
    }),
  );
const box = (type: string, ...parts: Buffer[]) => {
  const body = Buffer.concat(parts);
  return Buffer.concat([numbers(body.length + 8), Buffer.from(type), body]);
};

/** Creates an unfragmented file, like a phone's, with the same first picture and a duration of 2.5 seconds. */
function inOnePiece(): Buffer {
  const boxes = boxesIn(new DataView(recorded.buffer, recorded.byteOffset, recorded.byteLength));
  const moov = boxes.find(({ type }) => type === 'moov')!.body;
  const track = videoTrackOf(moov)!;
  const [run] = runsOf(
    track,
    moov,
    boxes.filter(({ type }) => type === 'moof'),
  );
  const copy = (type: string, ...path: string[]) => box(type, bytesOf(inside(track, ...path, type)!));
  const samples = box(
    'stbl',
    copy('stsd', 'mdia', 'minf', 'stbl'),
    box('stsz', numbers(0, 0, 1, run!.firstSize)),
    box('stco', numbers(0, 1, 8)),
  );
  const media = box('mdia', copy('mdhd', 'mdia'), copy('hdlr', 'mdia'), box('minf', samples));
  return Buffer.concat([
    box('mdat', Buffer.from(recorded.subarray(run!.at, run!.at + run!.firstSize))),
    box('moov', box('mvhd', numbers(0, 0, 0, 600, 1500)), box('trak', copy('tkhd'), media)),
  ]);
}

/** Reads a pixel from a PNG that `writePng` created. */
function colorAt(png: Uint8Array, x: number, y: number) {
  const file = Buffer.from(png);
  const at = file.indexOf('IDAT');
  const rows = inflateSync(file.subarray(at + 4, at + 4 + file.readUInt32BE(at - 4)));
  const point = y * (videoSize.width * 3 + 1) + 1 + x * 3;
  return [...rows.subarray(point, point + 3)];
}

test.each([
  ['a fragmented video from a browser', recorded, 6],
  ['an unfragmented video', inOnePiece(), 2.5],
])('reads the duration and the first picture of %s', (_, bytes, seconds) => {
  const { duration, firstPicture } = readVideo(bytes);
  expect(duration).toBeCloseTo(seconds, 1);
  const [red, green, blue] = colorAt(firstPicture!, 100, 20) as [number, number, number];
  // The evening sky, with the sun in it.
  expect([red > 230, green > 80 && green < 160, blue < 120]).toEqual([true, true, true]);
  expect(Math.min(...colorAt(firstPicture!, 378, 190))).toBeGreaterThan(200);
});

test.each([
  ['a truncated file', recorded.subarray(0, 1500), 0],
  ['a video with corrupt frames', Buffer.from(recorded).fill(0xff, 2000), 5.996],
  ['a file that is no video', Buffer.from('no video at all'), 0],
])('returns no first picture for %s', (_, bytes, duration) => {
  expect(readVideo(bytes)).toEqual({ duration, firstPicture: undefined });
});
