interface Film {
  /** Still pictures in the WebP format, all of one size and without transparency. */
  frames: Buffer[];
  width: number;
  height: number;
  /** The duration of each frame, in milliseconds. */
  frameDuration: number;
}

/** Joins the frames to an animated WebP picture that loops forever. */
export function joinWebp({ frames, width, height, frameDuration }: Film): Buffer {
  const size = Buffer.concat([littleEndian(width - 1, 3), littleEndian(height - 1, 3)]);
  const moves = 2;
  const chunks = [
    chunk('VP8X', littleEndian(moves, 4), size),
    chunk('ANIM', Buffer.alloc(6)),
    ...frames.map((frame) => {
      const replaces = 2;
      // Leave out the chunks before "VP8 ", such as color profiles, which aren't allowed inside an animation.
      return chunk(
        'ANMF',
        Buffer.alloc(6),
        size,
        littleEndian(frameDuration, 3),
        Buffer.of(replaces),
        frame.subarray(frame.indexOf('VP8 ')),
      );
    }),
  ];
  return chunk('RIFF', Buffer.from('WEBP'), ...chunks);
}

function littleEndian(value: number, bytes: number): Buffer {
  const written = Buffer.alloc(bytes);
  written.writeUIntLE(value, 0, bytes);
  return written;
}

function chunk(name: string, ...parts: Buffer[]): Buffer {
  const body = Buffer.concat(parts);
  const even = Buffer.alloc(body.length % 2);
  return Buffer.concat([Buffer.from(name), littleEndian(body.length, 4), body, even]);
}
