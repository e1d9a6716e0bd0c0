import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/** Subjects that also exist as videos. `recordVideos.ts` records them, `renderPictures.ts` draws the first frames. */
export const videoNames = ['harbour', 'night_train', 'record', 'balloons'] as const;
export type VideoName = (typeof videoNames)[number];
export const videoSeconds = 6;
export const videoSize = { width: 540, height: 960 };

/** Finds a video such as "harbour.mp4", or its first frame as "harbour_thumb.jpg". */
export function findVideo(file: string) {
  const name = videoNames.find((each) => file === `${each}.mp4` || file === `${each}_thumb.jpg`);
  if (!name) return undefined;
  const [type, storedName] = file.endsWith('.mp4') ? ['video/mp4', file] : ['image/webp', `${name}.webp`];
  return { type, bytes: readFileSync(join(import.meta.dirname, 'videos', storedName)) };
}
