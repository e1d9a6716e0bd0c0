import { type Box, boxesIn, inside } from './boxes.ts';

/** The frames in one fragment of a video. */
interface Run {
  /** File offset of the first frame. */
  at: number;
  firstSize: number;
  /** Total duration, in the track's time unit. */
  ticks: number;
}

/** Browsers record fragmented videos: each fragment describes its own frames, instead of the `moov` box. */
export function runsOf(track: DataView, moov: DataView, fragments: Box[]): Run[] {
  const header = inside(track, 'tkhd');
  const trackId = header?.getUint32(header.getUint8(0) === 1 ? 20 : 12);
  const usual = boxesIn(inside(moov, 'mvex') ?? new DataView(new ArrayBuffer(0))).find(
    ({ type, body }) => type === 'trex' && body.getUint32(4) === trackId,
  )?.body;
  const usually = { ticks: usual?.getUint32(12) ?? 0, size: usual?.getUint32(16) ?? 0 };
  return fragments.flatMap(({ start, body }) =>
    boxesIn(body).flatMap((part) => {
      const trackHeader = part.type === 'traf' ? inside(part.body, 'tfhd') : undefined;
      const run = part.type === 'traf' ? inside(part.body, 'trun') : undefined;
      return trackHeader && run && trackHeader.getUint32(4) === trackId
        ? readRun(start, trackHeader, run, usually)
        : [];
    }),
  );
}

function readRun(
  start: number,
  trackHeader: DataView,
  run: DataView,
  usually: { ticks: number; size: number },
): Run {
  const [given, flags] = [trackHeader.getUint32(0), run.getUint32(0)];
  let next = 8;
  const optional = (flag: number, size = 4) => {
    if (!(given & flag)) return undefined;
    next += size;
    return size === 8 ? Number(trackHeader.getBigUint64(next - 8)) : trackHeader.getUint32(next - 4);
  };
  const base = optional(0x1, 8) ?? start;
  optional(0x2);
  const [ticks = usually.ticks, size = usually.size] = [optional(0x8), optional(0x10)];

  const count = run.getUint32(4);
  const first = 8 + (flags & 0x1 ? 4 : 0) + (flags & 0x4 ? 4 : 0);
  const fields = [0x100, 0x200, 0x400, 0x800].filter((flag) => flags & flag);
  const read = (sample: number, flag: number) =>
    run.getUint32(first + 4 * (sample * fields.length + fields.indexOf(flag)));
  let all = ticks * count;
  if (fields.includes(0x100)) {
    all = 0;
    for (let sample = 0; sample < count; sample += 1) all += read(sample, 0x100);
  }
  return {
    at: base + (flags & 0x1 ? run.getInt32(8) : 0),
    firstSize: fields.includes(0x200) ? read(0, 0x200) : size,
    ticks: all,
  };
}
