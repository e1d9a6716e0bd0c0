import { readBoxes, findNestedBox, readVersionedNumber, findVideoTrack } from './boxes.ts';
import { decodeFirstFrame } from './decodeFirstFrame.ts';
import { readFrameRuns } from './fragments.ts';

interface VideoInfo {
  /** In seconds; 0 if unknown. */
  duration: number;
  /** A PNG; undefined if it can't be decoded. */
  firstFrame?: Uint8Array;
}

/** Reads the duration and the first frame of an MP4 file, which can be fragmented, as recorded by browsers. */
export function readVideo(bytes: Uint8Array): VideoInfo {
  const file = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  let duration = 0;
  try {
    const boxes = readBoxes(file);
    const moov = boxes.find(({ type }) => type === 'moov')?.body;
    const track = moov && findVideoTrack(moov);
    if (!track) return { duration };
    const fragments = boxes.filter(({ type }) => type === 'moof');
    const runs = readFrameRuns(track, moov, fragments);
    const ticks = runs.reduce((sum, run) => sum + run.ticks, 0);
    duration =
      durationOf(findNestedBox(moov, 'mvhd')) ||
      ticks / timescaleOf(findNestedBox(track, 'mdia', 'mdhd')) ||
      0;
    const [run] = runs;
    const range = findFirstFrame(track) ?? (run && { offset: run.offset, size: run.firstFrameSize });
    return { duration, firstFrame: range && decodeFirstFrame(file, track, range) };
  } catch {
    // The file is truncated or malformed. Accept it anyway, since players may be able to play a part of it.
    return { duration };
  }
}

/** Works for `mvhd` and `mdhd`, which begin with the same fields. */
const timescaleOf = (header?: DataView) => header?.getUint32(header.getUint8(0) === 1 ? 20 : 12) ?? 0;

const durationOf = (header?: DataView) =>
  header ? readVersionedNumber(header, 16, 24) / timescaleOf(header) : 0;

/** Returns the position of the first frame in an unfragmented file; undefined if the file has no list of frames. */
function findFirstFrame(track: DataView) {
  const samples = findNestedBox(track, 'mdia', 'minf', 'stbl');
  const [sizes, offsets, longOffsets] = ['stsz', 'stco', 'co64'].map(
    (type) => samples && findNestedBox(samples, type),
  );
  const offset = offsets?.getUint32(4)
    ? offsets.getUint32(8)
    : longOffsets?.getUint32(4)
      ? Number(longOffsets.getBigUint64(8))
      : 0;
  return sizes?.getUint32(8) && offset
    ? { offset, size: sizes.getUint32(4) || sizes.getUint32(12) }
    : undefined;
}
