/** An MP4 file consists of boxes, which have a type of four letters and can contain other boxes. */
export interface Box {
  type: string;
  /** Offset within the parent box, or within the file. */
  start: number;
  body: DataView;
}

export function readBoxes(view: DataView, from = 0): Box[] {
  const boxes: Box[] = [];
  for (let offset = from; offset + 8 <= view.byteLength;) {
    const shortSize = view.getUint32(offset);
    const headerSize = shortSize === 1 ? 16 : 8;
    const size =
      shortSize === 1
        ? Number(view.getBigUint64(offset + 8))
        : shortSize === 0
          ? view.byteLength - offset
          : shortSize;
    if (size < headerSize) break;
    const end = Math.min(offset + size, view.byteLength);
    boxes.push({
      type: readLetters(view, offset + 4),
      start: offset,
      body: new DataView(view.buffer, view.byteOffset + offset + headerSize, end - offset - headerSize),
    });
    offset += size;
  }
  return boxes;
}

const readLetters = (view: DataView, offset: number) =>
  String.fromCharCode(...Array.from({ length: 4 }, (_, i) => view.getUint8(offset + i)));

/** Returns the body of a nested box: `findNestedBox(track, 'mdia', 'hdlr')`. */
export function findNestedBox(view: DataView, ...path: string[]): DataView | undefined {
  let body: DataView | undefined = view;
  for (const type of path) body = body && readBoxes(body).find((box) => box.type === type)?.body;
  return body;
}

/** Returns the first video track. */
export const findVideoTrack = (moov: DataView) =>
  readBoxes(moov).find(({ type, body }) => {
    const handler = type === 'trak' ? findNestedBox(body, 'mdia', 'hdlr') : undefined;
    return handler && readLetters(handler, 8) === 'vide';
  })?.body;

/** Reads a 4-byte number at `shortOffset`, or in version 1 of a box an 8-byte number at `longOffset`. */
export const readVersionedNumber = (view: DataView, shortOffset: number, longOffset: number) =>
  view.getUint8(0) === 1 ? Number(view.getBigUint64(longOffset)) : view.getUint32(shortOffset);
