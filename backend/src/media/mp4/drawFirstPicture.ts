import { H264Decoder } from 'h264decoder';
import { writePng } from '../writePng.ts';
import { boxesIn, inside } from './boxes.ts';

interface ByteRange {
  at: number;
  size: number;
}

/** Returns a PNG; undefined if the decoder doesn't support the video, such as the High profile of most phones. */
export function drawFirstPicture(file: DataView, track: DataView, range: ByteRange): Uint8Array | undefined {
  const described = inside(track, 'mdia', 'minf', 'stbl', 'stsd');
  const [entry] = described ? boxesIn(described, 8) : [];
  if (entry?.type !== 'avc1') return undefined;
  const about = boxesIn(entry.body, 78);
  const settings = about.find(({ type }) => type === 'avcC')?.body;
  if (!settings) return undefined;
  const units = [...parameterSets(settings), ...unitsOf(file, range, (settings.getUint8(4) & 3) + 1)];
  const stream = Buffer.concat(units.flatMap((unit) => [startCode, unit]));
  const decoder = new H264Decoder();
  // Decode all data in one call: the decoder reports an error if a call ends before the picture is complete.
  if (stream.length > largestStream || decoder.decode(stream) !== H264Decoder.PIC_RDY) return undefined;
  const size = { width: entry.body.getUint16(24), height: entry.body.getUint16(26) };
  const colorInfo = about.find(({ type }) => type === 'colr')?.body;
  const isFullRange = colorInfo?.byteLength === 11 && colorInfo.getUint8(10) >= 0x80;
  return writePng(shrinkToRgb(decoder, size, isFullRange));
}

const startCode = Uint8Array.of(0, 0, 0, 1);
/** The decoder's limit. */
const largestStream = 1024 * 1024;

const bytesOf = (view: DataView, at: number, size: number) =>
  new Uint8Array(view.buffer, view.byteOffset + at, size);

function parameterSets(settings: DataView): Uint8Array[] {
  const sets: Uint8Array[] = [];
  let at = 5;
  for (const mask of [0x1f, 0xff]) {
    const count = settings.getUint8(at) & mask;
    at += 1;
    for (let i = 0; i < count; i += 1) {
      const size = settings.getUint16(at);
      sets.push(bytesOf(settings, at + 2, size));
      at += 2 + size;
    }
  }
  return sets;
}

function unitsOf(file: DataView, { at, size }: ByteRange, lengthSize: number): Uint8Array[] {
  const units: Uint8Array[] = [];
  for (let next = at; next + lengthSize < at + size;) {
    let length = 0;
    for (let i = 0; i < lengthSize; i += 1) length = length * 256 + file.getUint8(next + i);
    units.push(bytesOf(file, next + lengthSize, length));
    next += lengthSize + length;
  }
  return units;
}

const longestSide = 960;

interface Size {
  width: number;
  height: number;
}

/** Scales the picture down and converts it to RGB. The decoder's rows can be longer than the picture's. */
function shrinkToRgb({ pic, width: rowLength }: H264Decoder, { width, height }: Size, isFullRange: boolean) {
  const step = Math.max(1, Math.ceil(Math.max(width, height) / longestSide));
  const [columns, lines] = [Math.floor(width / step), Math.floor(height / step)];
  const rgb = new Uint8ClampedArray(columns * lines * 3);
  const blue = pic.length / 1.5;
  const red = blue * 1.25;
  const [black, contrast, strength] = isFullRange ? [0, 1, 1] : [16, 255 / 219, 255 / 224];
  let next = 0;
  for (let y = 0; y < lines * step; y += step) {
    for (let x = 0; x < columns * step; x += step) {
      const color = (y >> 1) * (rowLength / 2) + (x >> 1);
      const light = contrast * (pic[y * rowLength + x]! - black);
      const [u, v] = [strength * (pic[blue + color]! - 128), strength * (pic[red + color]! - 128)];
      rgb[next++] = light + 1.5748 * v;
      rgb[next++] = light - 0.1873 * u - 0.4681 * v;
      rgb[next++] = light + 1.8556 * u;
    }
  }
  return { width: columns, height: lines, rgb };
}
