/*
 * Picks the drawing function for a subject, runs it on a fresh canvas and wraps the result in an
 * SVG of the requested size.
 */
import { SeededRandom } from '../../backend/src/SeededRandom.ts';
import type { Draw } from './pictures/canvas.ts';
import { coast } from './pictures/coast.ts';
import { food } from './pictures/food.ts';
import { patterns } from './pictures/patterns.ts';
import { greenery } from './pictures/plants.ts';
import { scenes } from './pictures/scenes.ts';
import { skies } from './pictures/sky.ts';
import { streets } from './pictures/streets.ts';
import { things } from './pictures/things.ts';
import type { Subject } from '../../backend/src/media/subjects.ts';
import { type VideoName, videoSize } from '../../backend/src/media/videos.ts';

/**
 * The type demands a function for every subject. If two groups share a name, the later one wins.
 */
const drawFunctions: Record<Subject, Draw> = {
  ...food,
  ...greenery,
  ...skies,
  ...coast,
  ...streets,
  ...things,
  ...patterns,
  ...scenes,
};

/** The same seed gives the same picture, adapted to the width and height. */
export function drawPicture(subject: Subject, seed: string, width: number, height: number, time = 0): string {
  // A new generator per call makes all frames of a seed repeat the same random choices. For 1200
  // by 800, `unit` is 800.
  const canvas = { random: new SeededRandom(seed), width, height, unit: Math.min(width, height), time };
  const drawing = drawFunctions[subject](canvas);
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${drawing}</svg>`;
}

export const drawVideoFrame = (name: VideoName, time: number) =>
  drawPicture(name, `video of ${name}`, videoSize.width, videoSize.height, time)!;
