import type { Data, StoredFile } from '../data/data.ts';
import { drawFace } from './drawFace.ts';
import { drawScene } from './drawScene.ts';

const largestSide = 4000;

/**
 * A picture by its address: "/media/faces/tan-bun-black.svg", "/media/scenes/any-seed/1200x600.svg", or an uploaded one.
 * Addresses never change what they show.
 */
export function findMedia(data: Data, path: string): StoredFile | undefined {
  const [, , kind, name = '', format = ''] = path.split('/');
  if (kind === 'files') return data.files.get(name);
  const svg = (text: string) => ({ type: 'image/svg+xml', bytes: Buffer.from(text) });
  if (kind === 'faces') return svg(drawFace(name.replace(/\.svg$/, '')));
  const [width = 0, height = 0] = (/^(\d+)x(\d+)\.svg$/.exec(format)?.slice(1) ?? []).map(Number);
  const fits = width > 0 && height > 0 && width <= largestSide && height <= largestSide;
  return kind === 'scenes' && fits ? svg(drawScene(name, width, height)) : undefined;
}
