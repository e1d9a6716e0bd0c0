import { H264Decoder } from 'h264decoder';
import { writePng } from '../writePng.ts';
import { readBoxes, findNestedBox } from './boxes.ts';

interface ByteRange {
  offset: number;
  size: number;
}

/** Returns a PNG; undefined if the decoder doesn't support the video, such as the High profile of most phones. */
export function decodeFirstFrame(file: DataView, track: DataView, range: ByteRange): Uint8Array | undefined {
  const sampleDescription = findNestedBox(track, 'mdia', 'minf', 'stbl', 'stsd');
  const [entry] = sampleDescription ? readBoxes(sampleDescription, 8) : [];
  if (entry?.type !== 'avc1') return undefined;
  const details = readBoxes(entry.body, 78);
  const decoderConfig = details.find(({ type }) => type === 'avcC')?.body;
  if (!decoderConfig) return undefined;
  const units = [
    ...readParameterSets(decoderConfig),
    ...readUnits(file, range, (decoderConfig.getUint8(4) & 3) + 1),
  ];
  const stream = Buffer.concat(units.flatMap((unit) => [startCode, unit]));
  const decoder = new H264Decoder();
  // Decode all data in one call: the decoder reports an error if a call ends before the frame is complete.
  if (stream.length > maxStreamBytes || decoder.decode(stream) !== H264Decoder.PIC_RDY) return undefined;
  const size = { width: entry.body.getUint16(24), height: entry.body.getUint16(26) };
  const colorInfo = details.find(({ type }) => type === 'colr')?.body;
  const isFullRange = colorInfo?.byteLength === 11 && colorInfo.getUint8(10) >= 0x80;
  return writePng(shrinkToRgb(decoder, size, isFullRange));
}

const startCode = Uint8Array.of(0, 0, 0, 1);
/** The decoder's limit. */
const maxStreamBytes = 1024 * 1024;

const bytesOf = (view: DataView, offset: number, size: number) =>
  new Uint8Array(view.buffer, view.byteOffset + offset, size);

function readParameterSets(decoderConfig: DataView): Uint8Array[] {
  const sets: Uint8Array[] = [];
  let offset = 5;
  for (const mask of [0x1f, 0xff]) {
    const count = decoderConfig.getUint8(offset) & mask;
    offset += 1;
    for (let i = 0; i < count; i += 1) {
      const size = decoderConfig.getUint16(offset);
      sets.push(bytesOf(decoderConfig, offset + 2, size));
      offset += 2 + size;
    }
  }
  return sets;
}

function readUnits(file: DataView, { offset, size }: ByteRange, lengthSize: number): Uint8Array[] {
  const units: Uint8Array[] = [];
  for (let next = offset; next + lengthSize < offset + size;) {
    let length = 0;
    for (let i = 0; i < lengthSize; i += 1) length = length * 256 + file.getUint8(next + i);
    units.push(bytesOf(file, next + lengthSize, length));
    next += lengthSize + length;
  }
  return units;
}

const maxSide = 960;

interface Size {
  width: number;
  height: number;
}

/** Scales the picture down and converts it to RGB. The decoder's rows can be longer than the picture's. */
function shrinkToRgb({ pic, width: rowLength }: H264Decoder, { width, height }: Size, isFullRange: boolean) {
  const step = Math.max(1, Math.ceil(Math.max(width, height) / maxSide));
  const [columns, rows] = [Math.floor(width / step), Math.floor(height / step)];
  const rgb = new Uint8ClampedArray(columns * rows * 3);
  const blueOffset = pic.length / 1.5;
  const redOffset = blueOffset * 1.25;
  const [black, lumaScale, chromaScale] = isFullRange ? [0, 1, 1] : [16, 255 / 219, 255 / 224];
  let next = 0;
  for (let y = 0; y < rows * step; y += step) {
    for (let x = 0; x < columns * step; x += step) {
      const chromaIndex = (y >> 1) * (rowLength / 2) + (x >> 1);
      const luma = lumaScale * (pic[y * rowLength + x]! - black);
      const [u, v] = [
        chromaScale * (pic[blueOffset + chromaIndex]! - 128),
        chromaScale * (pic[redOffset + chromaIndex]! - 128),
      ];
      rgb[next++] = luma + 1.5748 * v;
      rgb[next++] = luma - 0.1873 * u - 0.4681 * v;
      rgb[next++] = luma + 1.8556 * u;
    }
  }
  return { width: columns, height: rows, rgb };
}
