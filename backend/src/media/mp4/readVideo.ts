import { boxesIn, inside, readEither, videoTrackOf } from './boxes.ts';
import { drawFirstPicture } from './drawFirstPicture.ts';
import { runsOf } from './fragments.ts';

interface ReadVideo {
  /** In seconds; 0 where the file doesn't tell. */
  duration: number;
  /** A PNG; undefined where it can't be drawn. */
  firstPicture?: Uint8Array;
}

/** Reads what an MP4 file tells of its video, be it in one piece or, as browsers record, in fragments. */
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
    const place = placeInOnePiece(track) ?? (run && { at: run.at, size: run.firstSize });
    return { duration, firstPicture: place && drawFirstPicture(file, track, place) };
  } catch {
    // Cut off, or not as its boxes say: whoever sent it can still play what is there.
    return { duration };
  }
}

/** Film and track have a header that begins alike. */
const timescaleOf = (header?: DataView) => header?.getUint32(header.getUint8(0) === 1 ? 20 : 12) ?? 0;

const secondsIn = (header?: DataView) => (header ? readEither(header, 16, 24) / timescaleOf(header) : 0);

/** Where the first picture lies, if the film has its list of them. */
function placeInOnePiece(track: DataView) {
  const samples = inside(track, 'mdia', 'minf', 'stbl');
  const [sizes, near, far] = ['stsz', 'stco', 'co64'].map((type) => samples && inside(samples, type));
  const at = near?.getUint32(4) ? near.getUint32(8) : far?.getUint32(4) ? Number(far.getBigUint64(8)) : 0;
  return sizes?.getUint32(8) && at ? { at, size: sizes.getUint32(4) || sizes.getUint32(12) } : undefined;
}
