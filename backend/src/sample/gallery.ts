import { subjects } from '../media/subjects.ts';
import { videoNames } from '../media/videos.ts';
import { picture } from './posts.ts';

/** The photo gallery of the browser version, newest first. Every fifth item is a video, until all videos are used. */
export const gallery = subjects.flatMap((subject, i) => {
  const format = (['square', 'portrait', 'wide'] as const)[i % 3];
  const photo = { kind: 'image', name: `${subject}.webp`, url: picture(subject, 'in the gallery', format) };
  const video = i % 4 === 3 && videoNames[(i - 3) / 4];
  if (!video) return [photo];
  const [url, thumbnail] = [`/media/videos/${video}.mp4`, `/media/videos/${video}_thumb.jpg`];
  return [photo, { kind: 'video', name: `${video}.mp4`, url, thumbnail }];
});
