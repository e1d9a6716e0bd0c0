import { randomUUID } from 'node:crypto';
import { readVideo } from '../media/mp4/readVideo.ts';
import type { Data, StoredFile } from './data.ts';

/** Apps look for the small picture of "photo.png" under "photo_thumb.jpg". */
export const thumbnailOf = (url: string) => url.replace(/\.\w+$/, '_thumb.jpg');

/** Keeps an uploaded file, beside it the first picture of a video. Its duration is in whole seconds. */
export function keepFile(data: Data, file: StoredFile, id: string = randomUUID()) {
  data.files.set(id, file);
  const url = `/media/files/${id}.${/\/(\w+)/.exec(file.type)![1]}`;
  const { duration, firstPicture } = file.type.startsWith('video/') ? readVideo(file.bytes) : { duration: 0 };
  if (firstPicture) data.files.set(`${id}_thumb`, { type: 'image/png', bytes: firstPicture });
  return { url, duration: Math.round(duration) };
}
