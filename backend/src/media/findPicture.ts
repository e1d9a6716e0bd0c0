import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { StoredFile } from '../data/data.ts';
import { Seeded } from '../Seeded.ts';

/** `renderPictures.ts` fills it: a folder for each subject with a few pictures in each of these formats. */
export const mediaFolder = import.meta.dirname;
export const renderedFolder = join(mediaFolder, 'rendered');
export const formats = {
  portrait: { width: 720, height: 900 },
  square: { width: 640, height: 640 },
  wide: { width: 800, height: 450 },
  tall: { width: 480, height: 1280 },
  panorama: { width: 1200, height: 400 },
};

/** Wide pictures differ from square ones as much as tall ones do. */
const shape = (width: number, height: number) => Math.log(width / height);

function nearestFormat(width: number, height: number): string {
  const distance = (format: { width: number; height: number }) =>
    Math.abs(shape(format.width, format.height) - shape(width, height));
  const [[name] = ['']] = Object.entries(formats).sort(([, a], [, b]) => distance(a) - distance(b));
  return name;
}

/** The same seed gives the same picture, in the format that comes nearest. Undefined for an unknown subject. */
export function findPicture(subject: string, seed: string, size: string): StoredFile | undefined {
  const [, width, height] = /^(\d+)x(\d+)(?:_thumb)?\.\w+$/.exec(size) ?? [];
  const folder = join(renderedFolder, subject);
  if (!Number(width) || !Number(height) || !/^\w+$/.test(subject) || !existsSync(folder)) return undefined;
  const format = nearestFormat(Number(width), Number(height));
  const files = readdirSync(folder).filter((file) => file.startsWith(format));
  return readPicture(subject, new Seeded(seed).pick(files.sort()));
}

/** A portrait by its words: "tan-bun-black-glasses". Whoever wasn't rendered borrows the face of somebody else. */
export function findFace(words: string): StoredFile {
  const files = readdirSync(join(renderedFolder, 'faces')).sort();
  const own = files.find((file) => file === `${words}.webp`);
  return readPicture('faces', own ?? new Seeded(words).pick(files));
}

const readPicture = (folder: string, file: string) => ({
  type: 'image/webp',
  bytes: readFileSync(join(renderedFolder, folder, file)),
});
