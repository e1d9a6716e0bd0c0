type Bytes = Uint8Array<ArrayBuffer>;

/** In these a film tells where it was made, and with what. */
const notes = ['udta', 'meta'];
/** What holds such notes beside all that is needed. */
const around = ['moov', 'trak'];
/** Says "free": nobody reads what is in there. */
const free = [0x66, 0x72, 0x65, 0x65];

/**
 * What to write over the metadata of an MP4 or QuickTime film, and where. It is as long as they are, since the pictures are
 * found by their distance from the start. Nothing for anything else. `read` answers 16 bytes, or those that are left.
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

/** What browsers do with a chosen film, as phones do in `describeVideo`. */
export async function filmWithoutMetadata(film: Blob): Promise<Blob> {
  const read = async (at: number) => new Uint8Array(await film.slice(at, at + 16).arrayBuffer());
  const pieces: BlobPart[] = [];
  let kept = 0;
  for (const { at, blank } of await findMetadata(read, film.size)) {
    pieces.push(film.slice(kept, at), blank);
    kept = at + blank.length;
  }
  return new Blob([...pieces, film.slice(kept)], { type: film.type });
}
