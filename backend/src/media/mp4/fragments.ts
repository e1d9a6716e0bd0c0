import { type Box, readBoxes, findNestedBox } from './boxes.ts';

/** The frames in one fragment of a video. */
interface FrameRun {
  /** File offset of the first frame. */
  offset: number;
  firstFrameSize: number;
  /** Total duration, in the track's time unit. */
  ticks: number;
}

/** Browsers record fragmented videos: each fragment describes its own frames, instead of the `moov` box. */
export function readFrameRuns(track: DataView, moov: DataView, fragments: Box[]): FrameRun[] {
  const header = findNestedBox(track, 'tkhd');
  const trackId = header?.getUint32(header.getUint8(0) === 1 ? 20 : 12);
  const defaultsBox = readBoxes(findNestedBox(moov, 'mvex') ?? new DataView(new ArrayBuffer(0))).find(
    ({ type, body }) => type === 'trex' && body.getUint32(4) === trackId,
  )?.body;
  const defaults = { ticks: defaultsBox?.getUint32(12) ?? 0, size: defaultsBox?.getUint32(16) ?? 0 };
  return fragments.flatMap(({ start, body }) =>
    readBoxes(body).flatMap((part) => {
      const trackHeader = part.type === 'traf' ? findNestedBox(part.body, 'tfhd') : undefined;
      const run = part.type === 'traf' ? findNestedBox(part.body, 'trun') : undefined;
      return trackHeader && run && trackHeader.getUint32(4) === trackId
        ? readFrameRun(start, trackHeader, run, defaults)
        : [];
    }),
  );
}

function readFrameRun(
  start: number,
  trackHeader: DataView,
  run: DataView,
  defaults: { ticks: number; size: number },
): FrameRun {
  const [headerFlags, runFlags] = [trackHeader.getUint32(0), run.getUint32(0)];
  let next = 8;
  const readOptional = (flag: number, size = 4) => {
    if (!(headerFlags & flag)) return undefined;
    next += size;
    return size === 8 ? Number(trackHeader.getBigUint64(next - 8)) : trackHeader.getUint32(next - 4);
  };
  const base = readOptional(0x1, 8) ?? start;
  readOptional(0x2);
  const [ticks = defaults.ticks, size = defaults.size] = [readOptional(0x8), readOptional(0x10)];

  const count = run.getUint32(4);
  const firstEntry = 8 + (runFlags & 0x1 ? 4 : 0) + (runFlags & 0x4 ? 4 : 0);
  const fields = [0x100, 0x200, 0x400, 0x800].filter((flag) => runFlags & flag);
  const readField = (sample: number, flag: number) =>
    run.getUint32(firstEntry + 4 * (sample * fields.length + fields.indexOf(flag)));
  let totalTicks = ticks * count;
  if (fields.includes(0x100)) {
    totalTicks = 0;
    for (let sample = 0; sample < count; sample += 1) totalTicks += readField(sample, 0x100);
  }
  return {
    offset: base + (runFlags & 0x1 ? run.getInt32(8) : 0),
    firstFrameSize: fields.includes(0x200) ? readField(0, 0x200) : size,
    ticks: totalTicks,
  };
}
