import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { StoredFile } from '../data/data.ts';

/** Finds a GIF by file name, such as "cat.webp". `renderGifs.ts` creates the files. */
export function findGif(name: string): StoredFile | undefined {
  const path = join(import.meta.dirname, 'gifs', name);
  if (!/^\w+\.webp$/.test(name) || !existsSync(path)) return undefined;
  return { type: 'image/webp', bytes: readFileSync(path) };
}
