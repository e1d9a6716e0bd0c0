import type { Data, StoredFile } from '../data/data.ts';
import { drawFace } from './drawFace.ts';
import { drawPicture } from './drawPicture.ts';
import { drawPlaceholder } from './drawPlaceholder.ts';
import { findVideo } from './videos.ts';

const largestSide = 4000;

/**
 * A picture by its address: "/media/faces/tan-bun-black.svg", "/media/harbour/any-seed/1200x600.svg", or an uploaded one.
 * Addresses never change what they show.
 */
export function findMedia(data: Data, path: string): StoredFile | undefined {
  const [, , kind = '', name = '', format = ''] = path.split('/');
  if (kind === 'files') return findUpload(data, name);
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

/** An uploaded file, or its small picture: that of a photo is the photo itself. */
function findUpload(data: Data, name: string): StoredFile | undefined {
  const file = data.files.get(name.replace(/(_thumb)?\.\w+$/, ''));
  const showsItself = !name.endsWith('_thumb.jpg') || file?.type.startsWith('image/');
  return showsItself ? file : file && drawPlaceholder(file.type.startsWith('video/'));
}
