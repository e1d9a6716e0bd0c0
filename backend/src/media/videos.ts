import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { drawPicture } from './drawPicture.ts';

/** Pictures that move; `recordVideos.ts` makes their files. */
export const videoNames = ['harbour', 'night_train', 'record', 'balloons'] as const;
export type VideoName = (typeof videoNames)[number];
export const videoSeconds = 6;
export const videoSize = { width: 540, height: 960 };

export const drawMoment = (name: VideoName, moment: number) =>
  drawPicture(name, `video of ${name}`, videoSize.width, videoSize.height, moment)!;

/** "harbour.mp4", or its first frame as "harbour_thumb.jpg". */
export function findVideo(file: string) {
  const name = videoNames.find((each) => file === `${each}.mp4` || file === `${each}_thumb.jpg`);
  if (!name) return undefined;
  if (file !== `${name}.mp4`) return { type: 'image/svg+xml', bytes: Buffer.from(drawMoment(name, 0)) };
  return { type: 'video/mp4', bytes: readFileSync(join(import.meta.dirname, 'videos', file)) };
}
