type Bytes = Uint8Array<ArrayBuffer>;

/** Types of MP4 boxes that contain only metadata, such as the location and the camera. */
const notes = ['udta', 'meta'];
/** Types of MP4 boxes that contain other boxes, some of them with metadata. */
const around = ['moov', 'trak'];
/** "free", the type of a box that players ignore. */
const free = [0x66, 0x72, 0x65, 0x65];

/**
 * Finds the metadata of an MP4 or QuickTime video, and returns bytes of the same length to overwrite it with, because
 * the video refers to its frames by their offset in the file. Returns nothing for other files. `read` returns 16 bytes,
 * or fewer at the end of the file.
 */
export async function findMetadata(read: (at: number) => Promise<Bytes>, end: number, start = 0) {
  const found: { at: number; blank: Bytes }[] = [];
  let at = start;
  while (at + 8 <= end) {
    const head = await read(at);
    const view = new DataView(head.buffer, head.byteOffset);
    const isLong = view.getUint32(0) === 1 && head.length === 16;
    const length = isLong ? view.getUint32(8) * 2 ** 32 + view.getUint32(12) : view.getUint32(0) || end - at;
    const [inside, next] = [at + (isLong ? 16 : 8), at + length];
    if (next < inside || next > end) break;
    const name = String.fromCharCode(...head.subarray(4, 8));
    if (around.includes(name)) found.push(...(await findMetadata(read, next, inside)));
    if (notes.includes(name)) {
      const blank = new Uint8Array(length);
      blank.set(head.subarray(0, inside - at));
      blank.set(free, 4);
      found.push({ at, blank });
    }
    at = next;
  }
  return found;
}

/** Removes the metadata of a chosen video in browsers. On phones, `prepareVideo` does this. */
export async function removeVideoMetadata(film: Blob): Promise<Blob> {
  const read = async (at: number) => new Uint8Array(await film.slice(at, at + 16).arrayBuffer());
  const pieces: BlobPart[] = [];
  let kept = 0;
  for (const { at, blank } of await findMetadata(read, film.size)) {
    pieces.push(film.slice(kept, at), blank);
    kept = at + blank.length;
  }
  return new Blob([...pieces, film.slice(kept)], { type: film.type });
}
