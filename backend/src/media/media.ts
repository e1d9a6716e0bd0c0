import type { Data, StoredFile } from '../data/data.ts';
import { drawFace } from './drawFace.ts';
import { drawPicture } from './drawPicture.ts';
import { findVideo } from './videos.ts';

const largestSide = 4000;

/**
 * A picture by its address: "/media/faces/tan-bun-black.svg", "/media/harbour/any-seed/1200x600.svg", or an uploaded one.
 * Addresses never change what they show.
 */
export function findMedia(data: Data, path: string): StoredFile | undefined {
  const [, , kind = '', name = '', format = ''] = path.split('/');
  // Apps look for the small picture of "photo.png" under "photo_thumb.jpg"; here it is the same one.
  if (kind === 'files') return data.files.get(name) ?? data.files.get(name.replace(/(_thumb)?\.\w+$/, ''));
  const svg = (text: string) => ({ type: 'image/svg+xml', bytes: Buffer.from(text) });
  if (kind === 'videos') return findVideo(name);
  if (kind === 'faces') return svg(drawFace(name.replace(/\.svg$/, '')));
  const [width = 0, height = 0] = (/^(\d+)x(\d+)(\.svg|_thumb\.jpg)$/.exec(format)?.slice(1, 3) ?? []).map(
    Number,
  );
  const fits = width > 0 && height > 0 && width <= largestSide && height <= largestSide;
  const drawing = fits && drawPicture(kind, name, width, height);
  return drawing ? svg(drawing) : undefined;
}
