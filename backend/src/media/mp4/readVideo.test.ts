import { inflateSync } from 'node:zlib';
import { expect, test } from 'vitest';
import { findVideo, videoSize } from '../videos.ts';
import { readBoxes, findNestedBox, findVideoTrack } from './boxes.ts';
import { readFrameRuns } from './fragments.ts';
import { readVideo } from './readVideo.ts';

/** Recorded by a browser, and therefore fragmented. */
const browserVideo = findVideo('harbour.mp4')!.bytes;

const bytesOf = ({ buffer, byteOffset, byteLength }: DataView) => Buffer.from(buffer, byteOffset, byteLength);
const writeNumbers = (...values: number[]) =>
  Buffer.concat(
    values.map((value) => {
      const four = Buffer.alloc(4);
      four.writeUInt32BE(value);
      return four;
    }),
  );
const writeBox = (type: string, ...parts: Buffer[]) => {
  const body = Buffer.concat(parts);
  return Buffer.concat([writeNumbers(body.length + 8), Buffer.from(type), body]);
};

/** Creates an unfragmented file, like a phone's, with the same first frame and a duration of 2.5 seconds. */
function createUnfragmentedVideo(): Buffer {
  const boxes = readBoxes(
    new DataView(browserVideo.buffer, browserVideo.byteOffset, browserVideo.byteLength),
  );
  const moov = boxes.find(({ type }) => type === 'moov')!.body;
  const track = findVideoTrack(moov)!;
  const [run] = readFrameRuns(
    track,
    moov,
    boxes.filter(({ type }) => type === 'moof'),
  );
  const copyBox = (type: string, ...path: string[]) =>
    writeBox(type, bytesOf(findNestedBox(track, ...path, type)!));
  const samples = writeBox(
    'stbl',
    copyBox('stsd', 'mdia', 'minf', 'stbl'),
    writeBox('stsz', writeNumbers(0, 0, 1, run!.firstFrameSize)),
    writeBox('stco', writeNumbers(0, 1, 8)),
  );
  const media = writeBox('mdia', copyBox('mdhd', 'mdia'), copyBox('hdlr', 'mdia'), writeBox('minf', samples));
  return Buffer.concat([
    writeBox('mdat', Buffer.from(browserVideo.subarray(run!.offset, run!.offset + run!.firstFrameSize))),
    writeBox(
      'moov',
      writeBox('mvhd', writeNumbers(0, 0, 0, 600, 1500)),
      writeBox('trak', copyBox('tkhd'), media),
    ),
  ]);
}

/** Reads a pixel from a PNG that `writePng` created. */
function colorAt(png: Uint8Array, x: number, y: number) {
  const file = Buffer.from(png);
  const at = file.indexOf('IDAT');
  const rows = inflateSync(file.subarray(at + 4, at + 4 + file.readUInt32BE(at - 4)));
  const pixelOffset = y * (videoSize.width * 3 + 1) + 1 + x * 3;
  return [...rows.subarray(pixelOffset, pixelOffset + 3)];
}

test.each([
  ['a fragmented video from a browser', browserVideo, 6],
  ['an unfragmented video', createUnfragmentedVideo(), 2.5],
])('reads the duration and the first frame of %s', (_, bytes, seconds) => {
  const { duration, firstFrame } = readVideo(bytes);
  expect(duration).toBeCloseTo(seconds, 1);
  const [red, green, blue] = colorAt(firstFrame!, 100, 20) as [number, number, number];
  // The evening sky, with the sun in it.
  expect([red > 230, green > 80 && green < 160, blue < 120]).toEqual([true, true, true]);
  expect(Math.min(...colorAt(firstFrame!, 378, 190))).toBeGreaterThan(200);
});

test.each([
  ['a truncated file', browserVideo.subarray(0, 1500), 0],
  ['a video with corrupt frames', Buffer.from(browserVideo).fill(0xff, 2000), 5.996],
  ['a file that is no video', Buffer.from('no video at all'), 0],
])('returns no first frame for %s', (_, bytes, duration) => {
  expect(readVideo(bytes)).toEqual({ duration, firstFrame: undefined });
});
