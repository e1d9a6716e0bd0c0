import { randomUUID } from 'node:crypto';
import { attachFile, type Attachment, attachmentTypeOf } from '../../data/attachments.ts';
import type { Data, StoredFile } from '../../data/data.ts';
import { keepFile } from '../../data/files.ts';
import { remember } from '../../data/remember.ts';
import type { Answers } from '../../graphql/answers.ts';
import { pictureType } from '../../media/pictureType.ts';
import { Refusal } from '../../refusal.ts';

const mebibyte = 1024 * 1024;
export const largestUpload = 30 * mebibyte;
/** The video of a post may be larger than any other file: 100 MiB, and what its form adds. */
export const largestRequest = 110 * mebibyte;

interface OpenUpload {
  fileId: string;
  /** "" for a picture that was chosen before the account exists. */
  ownerId: string;
  purpose: 'ProfileImages' | 'CommentAttachments';
}

/** Files that `createFile` made room for, by the secret end of their address. */
const openUploads = remember(() => new Map<string, OpenUpload>());

type FileKind = Attachment['fileType'];

/** Reads a file that came with a request. What it is, its first bytes say better than its sender. */
export async function readUpload(upload: unknown, kinds: FileKind[], largest = largestUpload) {
  if (!(upload instanceof File)) throw new Refusal('InvalidArgument', 'a file is missing');
  if (upload.size > largest) throw new Refusal('InvalidArgument', 'the file is too large');
  const bytes = await upload.bytes();
  const file: StoredFile = { type: pictureType(bytes) ?? upload.type, bytes };
  const fileType = attachmentTypeOf(file.type);
  if (!fileType || !kinds.includes(fileType))
    throw new Refusal('InvalidArgument', `the file is none of these: ${kinds.join(', ')}`);
  return { file, fileType, filename: upload.name };
}

/** Keeps a picture that came with a request; answers its path. */
export async function keepPicture(upload: unknown, data: Data) {
  const { file } = await readUpload(upload, ['image']);
  return keepFile(data, file).url;
}

export const files: Answers = {
  openToAnyone: ['createFile'],

  mutations: {
    createFile({ in: { purpose } }: { in: Pick<OpenUpload, 'purpose'> }, context) {
      const { data, services, viewerId } = context;
      // Whoever signs up chooses a picture first; everything else belongs to somebody.
      const ownerId = purpose === 'ProfileImages' ? viewerId : context.viewer.id;
      const [fileId, secret] = [randomUUID(), randomUUID()];
      openUploads(data).set(secret, { fileId, ownerId, purpose });
      return { id: fileId, uploadURL: `${services.url}/uploads/${secret}` };
    },

    async uploadAttachment({ file: { payload } }: { file: { payload: unknown } }, { data, viewer }) {
      const { file, ...described } = await readUpload(payload, ['image', 'video', 'application/pdf']);
      return attachFile(data, { ownerId: viewer.id, ...described }, file);
    },

    async updateProfileImage({ image }: { image: { profileImage: unknown } }, { data, viewer, address }) {
      viewer.profileImage = await keepPicture(image.profileImage, data);
      return address(viewer.profileImage);
    },

    async updateCoverImage({ image }: { image: { coverImage: unknown } }, { data, viewer, address }) {
      viewer.coverImage = await keepPicture(image.coverImage, data);
      return address(viewer.coverImage);
    },
  },

  types: {
    Attachment: {
      url: ({ url }: Attachment, _, { address }) => address(url),
      thumbUrl: ({ thumbUrl }: Attachment, _, { address }) => address(thumbUrl),
    },
  },
};

/** Keeps the bytes sent to an address of `createFile`, which works once. Answers the HTTP status. */
export function receiveUpload(data: Data, secret: string, bytes: Uint8Array): number {
  const upload = openUploads(data).get(secret);
  if (!upload) return 404;
  openUploads(data).delete(secret);
  const type = pictureType(bytes);
  if (!type) return 415;
  const { fileId: id, ownerId, purpose } = upload;
  if (purpose === 'ProfileImages') data.files.set(id, { type, bytes });
  else attachFile(data, { id, ownerId, filename: '', fileType: 'image' }, { type, bytes });
  return 200;
}
