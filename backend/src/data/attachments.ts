import { randomUUID } from 'node:crypto';
import type { Data, StoredFile } from './data.ts';
import { storeFile, thumbnailOf } from './files.ts';

/** A file that a message or a comment shows. */
export interface Attachment {
  id: string;
  ownerId: string;
  filename: string;
  url: string;
  /** Thumbnail of a video, "" for other files. */
  thumbUrl: string;
  size: number;
  fileType: AttachmentType;
  createdAt: string;
}

type AttachmentType = 'image' | 'video' | 'application/pdf';

/** The app's name for this media type; undefined if messages can't show such files. */
export const attachmentTypeOf = (mediaType: string) =>
  /^(image|video)(?=\/\w)|^application\/pdf$/.exec(mediaType)?.[0] as AttachmentType | undefined;

export function addAttachment(
  data: Data,
  fields: Pick<Attachment, 'ownerId' | 'filename' | 'fileType' | 'url' | 'size'> & { id?: string },
): Attachment {
  const attachment: Attachment = {
    id: randomUUID(),
    thumbUrl: fields.fileType === 'video' ? thumbnailOf(fields.url) : '',
    createdAt: data.now(),
    ...fields,
  };
  data.attachments.set(attachment.id, attachment);
  return attachment;
}

/** Stores an uploaded file as an attachment of a message or comment. */
export function attachFile(
  data: Data,
  fields: Pick<Attachment, 'ownerId' | 'filename' | 'fileType'> & { id?: string },
  file: StoredFile,
): Attachment {
  const { id = randomUUID() } = fields;
  const { url } = storeFile(data, file, id);
  return addAttachment(data, { ...fields, id, url, size: file.bytes.length });
}
