import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { StoredFile } from '../data/data.ts';
import { SeededRandom } from '../SeededRandom.ts';

/** `renderPictures.ts` fills `renderedFolder`: a folder per subject, with a few pictures in each of these formats. */
export const mediaFolder = import.meta.dirname;
export const renderedFolder = join(mediaFolder, 'rendered');
export const formats = {
  portrait: { width: 720, height: 900 },
  square: { width: 640, height: 640 },
  wide: { width: 800, height: 450 },
  tall: { width: 480, height: 1280 },
  panorama: { width: 1200, height: 400 },
};

/** The logarithm of the aspect ratio, so that 2:1 and 1:2 differ equally from a square. */
const logAspectRatio = (width: number, height: number) => Math.log(width / height);

function findNearestFormat(width: number, height: number): string {
  const distance = (format: { width: number; height: number }) =>
    Math.abs(logAspectRatio(format.width, format.height) - logAspectRatio(width, height));
  const [[name] = ['']] = Object.entries(formats).sort(([, a], [, b]) => distance(a) - distance(b));
  return name;
}

/** Returns a picture in the closest format, always the same for a seed. Undefined if the subject is unknown. */
export function findPicture(subject: string, seed: string, size: string): StoredFile | undefined {
  const [, width, height] = /^(\d+)x(\d+)(?:_thumb)?\.\w+$/.exec(size) ?? [];
  const folder = join(renderedFolder, subject);
  if (!Number(width) || !Number(height) || !/^\w+$/.test(subject) || !existsSync(folder)) return undefined;
  const format = findNearestFormat(Number(width), Number(height));
  const files = readdirSync(folder).filter((file) => file.startsWith(format));
  return readPicture(subject, new SeededRandom(seed).pick(files.sort()));
}

/** Finds a portrait by its description: "tan-bun-black-glasses". Returns another face if there is none. */
export function findFace(description: string): StoredFile {
  const files = readdirSync(join(renderedFolder, 'faces')).sort();
  const matchingFace = files.find((file) => file === `${description}.webp`);
  return readPicture('faces', matchingFace ?? new SeededRandom(description).pick(files));
}

const readPicture = (folder: string, file: string) => ({
  type: 'image/webp',
  bytes: readFileSync(join(renderedFolder, folder, file)),
});
