import type { Data, StoredFile } from '../data/data.ts';
import { drawPlaceholder } from './drawPlaceholder.ts';
import { findGif } from './findGif.ts';
import { findFace, findPicture } from './findPicture.ts';
import { findVideo } from './videos.ts';

/**
 * A picture by its address: "/media/faces/tan-bun-black.webp", "/media/harbour/any-seed/1200x600.webp", or an uploaded
 * one. Addresses never change what they show.
 */
export function findMedia(data: Data, path: string): StoredFile | undefined {
  const [, , kind = '', name = '', size = ''] = path.split('/');
  if (kind === 'files') return findUpload(data, name);
  if (kind === 'gifs') return findGif(name);
  if (kind === 'videos') return findVideo(name);
  return kind === 'faces' ? findFace(name.replace(/\.\w+$/, '')) : findPicture(kind, name, size);
}

/** An uploaded file, or its small picture: that of a photo is the photo itself. */
function findUpload(data: Data, name: string): StoredFile | undefined {
  const id = name.replace(/\.\w+$/, '');
  const file = data.files.get(id.replace(/_thumb$/, ''));
  const showsItself = !id.endsWith('_thumb') || file?.type.startsWith('image/');
  return showsItself
    ? file
    : (data.files.get(id) ?? (file && drawPlaceholder(file.type.startsWith('video/'))));
}
