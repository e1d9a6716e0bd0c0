import { removeJpegMetadata } from './removeJpegMetadata';

/** The longest side of a canvas that every browser supports. */
const maxSide = 4096;

/** Every browser can show these. Converting them to JPEG would remove animation or transparency. */
const unchangedTypes = ['image/gif', 'image/png', 'image/webp', 'image/svg+xml', 'image/avif', 'image/bmp'];

/**
 * Prepares a chosen picture in browsers, as `preparePicture` does on phones. Throws if this browser cannot show the
 * picture, such as HEIC from iPhones.
 */
export async function sendablePicture(file: File): Promise<File> {
  const image = new Image();
  image.src = URL.createObjectURL(file);
  try {
    await image.decode();
    if (unchangedTypes.includes(file.type)) return file;
    const photo = removeJpegMetadata(new Uint8Array(await file.arrayBuffer())) ?? (await encodeAsJpeg(image));
    return new File([photo], `${file.name.replace(/\.\w+$/, '')}.jpg`, { type: 'image/jpeg' });
  } finally {
    URL.revokeObjectURL(image.src);
  }
}

function encodeAsJpeg(image: HTMLImageElement): Promise<Blob> {
  const { naturalWidth, naturalHeight } = image;
  const scale = Math.min(1, maxSide / Math.max(naturalWidth, naturalHeight));
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, Math.round(naturalWidth * scale));
  canvas.height = Math.max(1, Math.round(naturalHeight * scale));
  canvas.getContext('2d')!.drawImage(image, 0, 0, canvas.width, canvas.height);
  return new Promise((resolve, reject) =>
    canvas.toBlob(
      (blob) => (blob ? resolve(blob) : reject(new Error('the picture could not be encoded'))),
      'image/jpeg',
      0.9,
    ),
  );
}
