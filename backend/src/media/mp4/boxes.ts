/** An MP4 file consists of boxes, which have a type of four letters and can contain other boxes. */
export interface Box {
  type: string;
  /** Offset within the parent box, or within the file. */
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

/** Returns the body of a nested box: `inside(track, 'mdia', 'hdlr')`. */
export function inside(view: DataView, ...path: string[]): DataView | undefined {
  let found: DataView | undefined = view;
  for (const type of path) found = found && boxesIn(found).find((box) => box.type === type)?.body;
  return found;
}

/** Returns the first video track. */
export const videoTrackOf = (moov: DataView) =>
  boxesIn(moov).find(({ type, body }) => {
    const handler = type === 'trak' ? inside(body, 'mdia', 'hdlr') : undefined;
    return handler && letters(handler, 8) === 'vide';
  })?.body;

/** Reads a number at offset `short`, or in version 1 of a box an 8-byte number at offset `long`. */
export const readEither = (view: DataView, short: number, long: number) =>
  view.getUint8(0) === 1 ? Number(view.getBigUint64(long)) : view.getUint32(short);
