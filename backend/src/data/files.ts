import { randomUUID } from 'node:crypto';
import { readVideo } from '../media/mp4/readVideo.ts';
import type { Data, StoredFile } from './data.ts';

/** The app expects the thumbnail of "photo.png" at "photo_thumb.jpg". */
export const thumbnailOf = (url: string) => url.replace(/\.\w+$/, '_thumb.jpg');

/**
 * Stores an uploaded file, and for a video its first frame as a thumbnail. Returns the file's path, and the duration in
 * whole seconds.
 */
export function storeFile(data: Data, file: StoredFile, id: string = randomUUID()) {
  data.files.set(id, file);
  const url = `/media/files/${id}.${/\/(\w+)/.exec(file.type)![1]}`;
  const { duration, firstFrame } = file.type.startsWith('video/') ? readVideo(file.bytes) : { duration: 0 };
  if (firstFrame) data.files.set(`${id}_thumb`, { type: 'image/png', bytes: firstFrame });
  return { url, duration: Math.round(duration) };
}
