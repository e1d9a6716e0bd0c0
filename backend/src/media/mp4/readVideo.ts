import { boxesIn, inside, readEither, videoTrackOf } from './boxes.ts';
import { drawFirstPicture } from './drawFirstPicture.ts';
import { runsOf } from './fragments.ts';

interface ReadVideo {
  /** In seconds; 0 if unknown. */
  duration: number;
  /** A PNG; undefined if it can't be decoded. */
  firstPicture?: Uint8Array;
}

/** Reads the duration and the first picture of an MP4 file, which can be fragmented, as recorded by browsers. */
export function readVideo(bytes: Uint8Array): ReadVideo {
  const file = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  let duration = 0;
  try {
    const boxes = boxesIn(file);
    const moov = boxes.find(({ type }) => type === 'moov')?.body;
    const track = moov && videoTrackOf(moov);
    if (!track) return { duration };
    const fragments = boxes.filter(({ type }) => type === 'moof');
    const runs = runsOf(track, moov, fragments);
    const ticks = runs.reduce((sum, run) => sum + run.ticks, 0);
    duration = secondsIn(inside(moov, 'mvhd')) || ticks / timescaleOf(inside(track, 'mdia', 'mdhd')) || 0;
    const [run] = runs;
    const range = firstPictureRange(track) ?? (run && { at: run.at, size: run.firstSize });
    return { duration, firstPicture: range && drawFirstPicture(file, track, range) };
  } catch {
    // The file is truncated or malformed. Accept it anyway, since players may be able to play a part of it.
    return { duration };
  }
}

/** Works for `mvhd` and `mdhd`, which begin with the same fields. */
const timescaleOf = (header?: DataView) => header?.getUint32(header.getUint8(0) === 1 ? 20 : 12) ?? 0;

const secondsIn = (header?: DataView) => (header ? readEither(header, 16, 24) / timescaleOf(header) : 0);

/** Returns the position of the first picture in an unfragmented file; undefined if the file has no list of frames. */
function firstPictureRange(track: DataView) {
  const samples = inside(track, 'mdia', 'minf', 'stbl');
  const [sizes, near, far] = ['stsz', 'stco', 'co64'].map((type) => samples && inside(samples, type));
  const at = near?.getUint32(4) ? near.getUint32(8) : far?.getUint32(4) ? Number(far.getBigUint64(8)) : 0;
  return sizes?.getUint32(8) && at ? { at, size: sizes.getUint32(4) || sizes.getUint32(12) } : undefined;
}
