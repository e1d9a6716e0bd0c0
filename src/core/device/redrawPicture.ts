const longestSide = 4096;

/** Drawn anew these might stand still, or lose what shines through. */
const keptAsTheyAre = ['image/gif', 'image/png', 'image/webp', 'image/svg+xml'];

/**
 * What browsers do with a chosen picture, as phones do in `preparePicture`: what goes out tells nobody where it was taken,
 * and every browser can draw it. Fails where this one can't, as most do with pictures of iPhones.
 */
export async function redrawPicture(file: File): Promise<File> {
  const image = new Image();
  image.src = URL.createObjectURL(file);
  try {
    await image.decode();
    if (keptAsTheyAre.includes(file.type) || hidesDrawings()) return file;
    const drawn = await drawAnew(image);
    return new File([drawn], `${file.name.replace(/\.\w+$/, '')}.jpg`, { type: drawn.type });
  } finally {
    URL.revokeObjectURL(image.src);
  }
}

/** Some browsers give out noise in place of what was drawn, so that nobody is known by it. */
function hidesDrawings() {
  const pen = document.createElement('canvas').getContext('2d')!;
  pen.fillStyle = '#204060';
  pen.fillRect(0, 0, 1, 1);
  const [red = 0, green = 0, blue = 0] = pen.getImageData(0, 0, 1, 1).data;
  // Others only change it by a shade.
  return Math.hypot(red - 0x20, green - 0x40, blue - 0x60) > 8;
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
