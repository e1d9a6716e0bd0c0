import { randomUUID } from 'node:crypto';
import { addAttachment } from '../../data/attachments.ts';
import type { Data, OpenUpload, StoredFile } from '../../data/data.ts';
import type { Answers } from '../../graphql/answers.ts';
import { pictureType } from '../../media/pictureType.ts';
import { Refusal } from '../../refusal.ts';

export const largestUpload = 30 * 1024 * 1024;

/** Reads a file that came with a request. What it is, its first bytes say better than its sender. */
export async function readUpload(upload: unknown): Promise<StoredFile> {
  if (!(upload instanceof File)) throw new Refusal('InvalidArgument', 'a file is missing');
  if (upload.size > largestUpload) throw new Refusal('InvalidArgument', 'the file is too large');
  const bytes = await upload.bytes();
  return { type: pictureType(bytes) ?? upload.type, bytes };
}

export const files: Answers = {
  openToAnyone: ['createFile'],

  mutations: {
    createFile({ in: { purpose } }: { in: Pick<OpenUpload, 'purpose'> }, context) {
      const { data, services, viewerId } = context;
      // Whoever signs up chooses a picture first; everything else belongs to somebody.
      const ownerId = purpose === 'ProfileImages' ? viewerId : context.viewer.id;
      const [fileId, secret] = [randomUUID(), randomUUID()];
      data.openUploads.set(secret, { fileId, ownerId, purpose });
      return { id: fileId, uploadURL: `${services.url}/uploads/${secret}` };
    },
  },
};

/** Keeps the bytes sent to an address of `createFile`, which works once. Answers the HTTP status. */
export function receiveUpload(data: Data, secret: string, bytes: Uint8Array): number {
  const upload = data.openUploads.get(secret);
  if (!upload) return 404;
  data.openUploads.delete(secret);
  const type = pictureType(bytes);
  if (!type) return 415;
  const { fileId: id, ownerId, purpose } = upload;
  if (purpose === 'ProfileImages') data.files.set(id, { type, bytes });
  else addAttachment(data, { id, ownerId, filename: '', fileType: 'image' }, { type, bytes });
  return 200;
}
