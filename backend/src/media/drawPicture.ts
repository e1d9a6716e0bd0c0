import { Seeded } from '../Seeded.ts';
import { coast } from './pictures/coast.ts';
import { food } from './pictures/food.ts';
import { patterns } from './pictures/patterns.ts';
import { greenery } from './pictures/plants.ts';
import { scenes } from './pictures/scenes.ts';
import { skies } from './pictures/sky.ts';
import { streets } from './pictures/streets.ts';
import { things } from './pictures/things.ts';
import { type VideoName, videoSize } from './videos.ts';

export const subjects = {
  ...food,
  ...greenery,
  ...skies,
  ...coast,
  ...streets,
  ...things,
  ...patterns,
  ...scenes,
};

/** What pictures can show; "scenes" are landscapes, seas and skylines. */
export type Subject = keyof typeof subjects;

/** The same seed gives the same picture, laid out anew for each format. Undefined for an unknown subject. */
export function drawPicture(
  subject: string,
  seed: string,
  width: number,
  height: number,
  moment = 0,
): string | undefined {
  if (!Object.hasOwn(subjects, subject)) return undefined;
  const canvas = { random: new Seeded(seed), width, height, unit: Math.min(width, height), moment };
  const drawing = subjects[subject as keyof typeof subjects](canvas);
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${drawing}</svg>`;
}

export const drawMoment = (name: VideoName, moment: number) =>
  drawPicture(name, `video of ${name}`, videoSize.width, videoSize.height, moment)!;
