import type { Data, StoredFile } from '../data/data.ts';
import { drawPlaceholder } from './drawPlaceholder.ts';
import { findGif } from './findGif.ts';
import { findFace, findPicture } from './findPicture.ts';
import { findVideo } from './videos.ts';

/**
 * Finds a file by its path: "/media/faces/tan-bun-black.webp", "/media/harbour/any-seed/1200x600.webp", or an upload.
 * The content at a path never changes.
 */
export function findMedia(data: Data, path: string): StoredFile | undefined {
  const [, , kind = '', name = '', size = ''] = path.split('/');
  if (kind === 'files') return findUpload(data, name);
  if (kind === 'gifs') return findGif(name);
  if (kind === 'videos') return findVideo(name);
  return kind === 'faces' ? findFace(name.replace(/\.\w+$/, '')) : findPicture(kind, name, size);
}

/** Finds an uploaded file or its thumbnail. A photo is its own thumbnail. */
function findUpload(data: Data, name: string): StoredFile | undefined {
  const id = name.replace(/\.\w+$/, '');
  const file = data.files.get(id.replace(/_thumb$/, ''));
  const usesFileItself = !id.endsWith('_thumb') || file?.type.startsWith('image/');
  return usesFileItself
    ? file
    : (data.files.get(id) ?? (file && drawPlaceholder(file.type.startsWith('video/'))));
}
