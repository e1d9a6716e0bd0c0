interface FrameSequence {
  /** Still pictures in the WebP format, all of one size and without transparency. */
  frames: Buffer[];
  width: number;
  height: number;
  /** The duration of each frame, in milliseconds. */
  frameDuration: number;
}

/** Joins the frames to an animated WebP picture that loops forever. */
export function joinWebp({ frames, width, height, frameDuration }: FrameSequence): Buffer {
  const size = Buffer.concat([littleEndian(width - 1, 3), littleEndian(height - 1, 3)]);
  const animationFlag = 2;
  const chunks = [
    chunk('VP8X', littleEndian(animationFlag, 4), size),
    chunk('ANIM', Buffer.alloc(6)),
    ...frames.map((frame) => {
      const noBlendingFlag = 2;
      // Leave out the chunks before "VP8 ", such as color profiles, which aren't allowed inside an animation.
      return chunk(
        'ANMF',
        Buffer.alloc(6),
        size,
        littleEndian(frameDuration, 3),
        Buffer.of(noBlendingFlag),
        frame.subarray(frame.indexOf('VP8 ')),
      );
    }),
  ];
  return chunk('RIFF', Buffer.from('WEBP'), ...chunks);
}

function littleEndian(value: number, bytes: number): Buffer {
  const buffer = Buffer.alloc(bytes);
  buffer.writeUIntLE(value, 0, bytes);
  return buffer;
}

function chunk(name: string, ...parts: Buffer[]): Buffer {
  const body = Buffer.concat(parts);
  const padding = Buffer.alloc(body.length % 2);
  return Buffer.concat([Buffer.from(name), littleEndian(body.length, 4), body, padding]);
}
