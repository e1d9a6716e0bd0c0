/** What an MP4 file consists of: boxes with a name of four letters, many of them full of others. */
export interface Box {
  type: string;
  /** Where it begins in what it is a part of. */
  start: number;
  body: DataView;
}

export function boxesIn(view: DataView, from = 0): Box[] {
  const boxes: Box[] = [];
  for (let at = from; at + 8 <= view.byteLength;) {
    const short = view.getUint32(at);
    const head = short === 1 ? 16 : 8;
    const size = short === 1 ? Number(view.getBigUint64(at + 8)) : short === 0 ? view.byteLength - at : short;
    if (size < head) break;
    const end = Math.min(at + size, view.byteLength);
    boxes.push({
      type: letters(view, at + 4),
      start: at,
      body: new DataView(view.buffer, view.byteOffset + at + head, end - at - head),
    });
    at += size;
  }
  return boxes;
}

const letters = (view: DataView, at: number) =>
  String.fromCharCode(...Array.from({ length: 4 }, (_, i) => view.getUint8(at + i)));

/** The body of a box inside others: `inside(track, 'mdia', 'hdlr')`. */
export function inside(view: DataView, ...path: string[]): DataView | undefined {
  let found: DataView | undefined = view;
  for (const type of path) found = found && boxesIn(found).find((box) => box.type === type)?.body;
  return found;
}

/** The first track with pictures. */
export const videoTrackOf = (moov: DataView) =>
  boxesIn(moov).find(({ type, body }) => {
    const handler = type === 'trak' ? inside(body, 'mdia', 'hdlr') : undefined;
    return handler && letters(handler, 8) === 'vide';
  })?.body;

/** Version 1 of a box has numbers of eight bytes, at another place. */
export const readEither = (view: DataView, short: number, long: number) =>
  view.getUint8(0) === 1 ? Number(view.getBigUint64(long)) : view.getUint32(short);
