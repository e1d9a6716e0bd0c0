interface Size {
  readonly width: number;
  readonly height: number;
}

const margin = 25;

/** Positions in pixels of the photo: the logo at the bottom right, the handle in the empty half of the logo. */
export function watermarkLayout(photo: Size, logo: Size) {
  const width = Math.trunc(photo.width / 2.5);
  const height = Math.trunc((width * logo.height) / logo.width);
  // The handle is placed in a box with the logo's proportions, but larger than the logo.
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
