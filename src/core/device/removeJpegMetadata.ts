type Bytes = Uint8Array<ArrayBuffer>;

/** Named segments that are needed to show the picture. The others are metadata, such as the location or the camera. */
const neededSegments = /^(JFIF|ICC_PROFILE|Adobe)/;

const endOfPicture = 0xd9;

/**
 * Removes the metadata of a JPEG (Exif, comments, further pictures), except its orientation. Encoding a large picture
 * again instead would block the page. Returns undefined for other formats.
 */
export function removeJpegMetadata(photo: Bytes): Blob | undefined {
  if (photo[0] !== 0xff || photo[1] !== 0xd8) return undefined;
  const keptSegments: Bytes[] = [photo.subarray(0, 2)];
  let at = findNextSegment(photo, 2);
  // Phones append further pictures to the first one, with their own metadata.
  while (at + 4 <= photo.length && photo[at + 1] !== endOfPicture) {
    const end = findNextSegment(photo, at + 2 + viewOf(photo.subarray(at)).getUint16(2));
    const segment = photo.subarray(at, end);
    const name = hasName(segment) && String.fromCharCode(...segment.subarray(4, 15));
    if (name === false || neededSegments.test(name)) keptSegments.push(segment);
    else if (name.startsWith('Exif')) keptSegments.push(createExif(readOrientation(segment)));
    at = end;
  }
  return new Blob([...keptSegments, Uint8Array.of(0xff, endOfPicture)], { type: 'image/jpeg' });
}

const viewOf = ({ buffer, byteOffset, byteLength }: Bytes) => new DataView(buffer, byteOffset, byteLength);

/** Only application segments and comments have a name or text. All other segments are needed to decode the picture. */
const hasName = (segment: Bytes) => (segment[1]! & 0xf0) === 0xe0 || segment[1] === 0xfe;

/** Returns the start of the next segment. Markers within the image data belong to the current one. */
function findNextSegment(photo: Bytes, from: number): number {
  const isInImageData = (marker = 0xff) => marker === 0 || marker === 0xff || (marker & 0xf8) === 0xd0;
  let at = photo.indexOf(0xff, from);
  while (at >= 0 && isInImageData(photo[at + 1])) at = photo.indexOf(0xff, at + 1);
  return at < 0 ? photo.length : at;
}

/** Returns 1 (upright) if the orientation is missing or unreadable. */
function readOrientation(exif: Bytes): number {
  try {
    const view = viewOf(exif.subarray(10));
    const isLittleEndian = view.getUint16(0) === 0x4949;
    const list = view.getUint32(4, isLittleEndian);
    const count = view.getUint16(list, isLittleEndian);
    for (let entry = list + 2; entry < list + 2 + count * 12; entry += 12)
      if (view.getUint16(entry, isLittleEndian) === 0x0112) return view.getUint16(entry + 8, isLittleEndian);
  } catch {
    // Browsers ignore unreadable Exif data as well.
  }
  return 1;
}

/** An Exif segment with nothing but the orientation. */
const createExif = (orientation: number) =>
  Uint8Array.of(
    ...[0xff, 0xe1, 0, 34, ...new TextEncoder().encode('Exif\0\0MM\0*'), 0, 0, 0, 8, 0, 1],
    ...[0x01, 0x12, 0, 3, 0, 0, 0, 1, 0, orientation, 0, 0, 0, 0, 0, 0],
  );
