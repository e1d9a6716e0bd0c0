interface Size {
  readonly width: number;
  readonly height: number;
}

const margin = 25;

/** Where logo and handle stand in a photo, in its pixels: at the lower right, the handle in the empty half of the logo. */
export function watermarkLayout(photo: Size, logo: Size) {
  const width = Math.trunc(photo.width / 2.5);
  const height = Math.trunc((width * logo.height) / logo.width);
  // The handle is laid out on a box of the logo's size, which is enlarged more than the logo.
  const scale = photo.width / 1.5 / logo.width;
  const [right, bottom] = [photo.width - margin, photo.height - margin];
  return {
    logo: { left: right - width, top: bottom - height, width, height },
    handle: {
      right: right - 10 * scale,
      top: bottom - (logo.height / 3.6) * scale,
      fontSize: (logo.height / 7) * scale,
    },
  };
}
