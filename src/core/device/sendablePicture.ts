import { withoutMetadata } from './withoutMetadata';

/** The longest side of what every browser can draw on. */
const longestSide = 4096;

/** Every browser knows these, and drawn anew some would stand still, or lose what shines through. */
const keptAsTheyAre = ['image/gif', 'image/png', 'image/webp', 'image/svg+xml', 'image/avif', 'image/bmp'];

/**
 * What browsers do with a chosen picture, as phones do in `preparePicture`: a photo that goes out tells nobody where it was
 * taken, and every browser can draw it. Fails where this one can't, as most do with pictures of iPhones.
 */
export async function sendablePicture(file: File): Promise<File> {
  const image = new Image();
  image.src = URL.createObjectURL(file);
  try {
    await image.decode();
    if (keptAsTheyAre.includes(file.type)) return file;
    const photo = withoutMetadata(new Uint8Array(await file.arrayBuffer())) ?? (await drawAnew(image));
    return new File([photo], `${file.name.replace(/\.\w+$/, '')}.jpg`, { type: 'image/jpeg' });
  } finally {
    URL.revokeObjectURL(image.src);
  }
}

function drawAnew(image: HTMLImageElement): Promise<Blob> {
  const { naturalWidth, naturalHeight } = image;
  const scale = Math.min(1, longestSide / Math.max(naturalWidth, naturalHeight));
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, Math.round(naturalWidth * scale));
  canvas.height = Math.max(1, Math.round(naturalHeight * scale));
  canvas.getContext('2d')!.drawImage(image, 0, 0, canvas.width, canvas.height);
  return new Promise((settle, refuse) =>
    canvas.toBlob(
      (drawn) => (drawn ? settle(drawn) : refuse(new Error('no room to draw'))),
      'image/jpeg',
      0.9,
    ),
  );
}
