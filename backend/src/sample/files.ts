/*
 * Describes picture and video files by their address and registers them as attachments of a record
 * and an owner.
 */
import { addAttachment, type Attachment } from '../data/attachments.ts';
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

/** Adds attachments as if the author of a message or comment had uploaded them. Returns their ids. */
export function addSampleFiles(data: Data, recordId: string, ownerId: string, files: SampleFile[]): string[] {
  return files.map((file, i) => {
    // The id comes from the record and the position, so a second call for the same record would
    // repeat ids. Sizes are made up: 900,000 for the first file, 901,000 for the second.
    const attachment = { ...file, id: sampleId(recordId, String(i)), ownerId, size: 900_000 + 1000 * i };
    return addAttachment(data, attachment).id;
  });
}
