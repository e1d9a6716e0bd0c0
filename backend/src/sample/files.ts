import { type Attachment, thumbnailOf } from '../data/attachments.ts';
import type { Data } from '../data/data.ts';
import { type Format, picture } from './posts.ts';
import { sampleId } from './sampleId.ts';

type SampleFile = Pick<Attachment, 'filename' | 'url' | 'fileType'>;

export const photoFile = (subject: string, seed: string, format?: Format): SampleFile => ({
  filename: `${subject}.jpg`,
  url: picture(subject, seed, format),
  fileType: 'image',
});

export const videoFile = (name: string): SampleFile => ({
  filename: `${name}.mp4`,
  url: `/media/videos/${name}.mp4`,
  fileType: 'video',
});

/** Hangs files on a message or comment as if its writer had uploaded them. Answers their ids. */
export function addSampleFiles(data: Data, holderId: string, ownerId: string, files: SampleFile[]): string[] {
  return files.map((file, i) => {
    const id = sampleId(holderId, String(i));
    const thumbUrl = file.fileType === 'video' ? thumbnailOf(file.url) : '';
    const size = 900_000 + 1000 * i;
    data.attachments.set(id, { ...file, id, ownerId, thumbUrl, size, createdAt: data.now() });
    return id;
  });
}
