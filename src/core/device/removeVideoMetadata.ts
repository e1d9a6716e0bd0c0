type Bytes = Uint8Array<ArrayBuffer>;

/** Types of MP4 boxes that contain only metadata, such as the location and the camera. */
const metadataBoxes = ['udta', 'meta'];
/** Types of MP4 boxes that contain other boxes, some of them with metadata. */
const containerBoxes = ['moov', 'trak'];
/** "free", the type of a box that players ignore. */
const freeType = [0x66, 0x72, 0x65, 0x65];

/**
 * Finds the metadata of an MP4 or QuickTime video, and returns bytes of the same length to overwrite it with, because
 * the video refers to its frames by their offset in the file. Returns nothing for other files. `read` returns 16 bytes,
 * or fewer at the end of the file.
 */
export async function findMetadata(read: (offset: number) => Promise<Bytes>, end: number, start = 0) {
  const metadata: { offset: number; blank: Bytes }[] = [];
  let offset = start;
  while (offset + 8 <= end) {
    const header = await read(offset);
    const view = new DataView(header.buffer, header.byteOffset);
    const isLong = view.getUint32(0) === 1 && header.length === 16;
    const length = isLong
      ? view.getUint32(8) * 2 ** 32 + view.getUint32(12)
      : view.getUint32(0) || end - offset;
    const [contentStart, nextBox] = [offset + (isLong ? 16 : 8), offset + length];
    if (nextBox < contentStart || nextBox > end) break;
    const type = String.fromCharCode(...header.subarray(4, 8));
    if (containerBoxes.includes(type)) metadata.push(...(await findMetadata(read, nextBox, contentStart)));
    if (metadataBoxes.includes(type)) {
      const blank = new Uint8Array(length);
      blank.set(header.subarray(0, contentStart - offset));
      blank.set(freeType, 4);
      metadata.push({ offset, blank });
    }
    offset = nextBox;
  }
  return metadata;
}

/** Removes the metadata of a chosen video in browsers. On phones, `prepareVideo` does this. */
export async function removeVideoMetadata(video: Blob): Promise<Blob> {
  const read = async (offset: number) => new Uint8Array(await video.slice(offset, offset + 16).arrayBuffer());
  const parts: BlobPart[] = [];
  let copiedUntil = 0;
  for (const { offset, blank } of await findMetadata(read, video.size)) {
    parts.push(video.slice(copiedUntil, offset), blank);
    copiedUntil = offset + blank.length;
  }
  return new Blob([...parts, video.slice(copiedUntil)], { type: video.type });
}
