import { randomUUID } from 'node:crypto';
import { attachFile, type Attachment, attachmentTypeOf } from '../../data/attachments.ts';
import type { Data, StoredFile } from '../../data/data.ts';
import { storeFile } from '../../data/files.ts';
import { declareState } from '../../data/declareState.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { detectPictureType } from '../../media/detectPictureType.ts';
import { Refusal } from '../../refusal.ts';

const mebibyte = 1024 * 1024;
export const maxUploadBytes = 30 * mebibyte;
/** The video of a post may be larger than other files: 100 MiB, plus the overhead of the form. */
export const maxRequestBytes = 110 * mebibyte;

interface PendingUpload {
  fileId: string;
  /** "" for a profile picture that is uploaded before the account exists. */
  ownerId: string;
  purpose: 'ProfileImages' | 'CommentAttachments';
}

/** Uploads that `createFile` has prepared, by the secret at the end of their address. */
const pendingUploads = declareState(() => new Map<string, PendingUpload>());

type FileType = Attachment['fileType'];

/** Reads an uploaded file. The type of a picture is detected from its content, since the declared type can be wrong. */
export async function readUpload(upload: unknown, allowedTypes: FileType[], maxBytes = maxUploadBytes) {
  if (!(upload instanceof File)) throw new Refusal('InvalidArgument', 'a file is missing');
  if (upload.size > maxBytes) throw new Refusal('InvalidArgument', 'the file is too large');
  const bytes = await upload.bytes();
  const file: StoredFile = { type: detectPictureType(bytes) ?? upload.type, bytes };
  const fileType = attachmentTypeOf(file.type);
  if (!fileType || !allowedTypes.includes(fileType))
    throw new Refusal('InvalidArgument', `the file is none of these: ${allowedTypes.join(', ')}`);
  return { file, fileType, filename: upload.name };
}

/** Stores an uploaded picture and returns its path. */
export async function storePicture(upload: unknown, data: Data) {
  const { file } = await readUpload(upload, ['image']);
  return storeFile(data, file).url;
}

export const files: Resolvers = {
  openToAnyone: ['createFile'],

  mutations: {
    createFile({ in: { purpose } }: { in: Pick<PendingUpload, 'purpose'> }, context) {
      const { data, services, viewerId } = context;
      // Profile pictures can be uploaded during sign-up. Everything else requires a signed-in person.
      const ownerId = purpose === 'ProfileImages' ? viewerId : context.viewer.id;
      const [fileId, secret] = [randomUUID(), randomUUID()];
      pendingUploads(data).set(secret, { fileId, ownerId, purpose });
      return { id: fileId, uploadURL: `${services.url}/uploads/${secret}` };
    },

    async uploadAttachment({ file: { payload } }: { file: { payload: unknown } }, { data, viewer }) {
      const { file, ...fileDetails } = await readUpload(payload, ['image', 'video', 'application/pdf']);
      return attachFile(data, { ownerId: viewer.id, ...fileDetails }, file);
    },

    async updateProfileImage({ image }: { image: { profileImage: unknown } }, { data, viewer, absoluteUrl }) {
      viewer.profileImage = await storePicture(image.profileImage, data);
      return absoluteUrl(viewer.profileImage);
    },

    async updateCoverImage({ image }: { image: { coverImage: unknown } }, { data, viewer, absoluteUrl }) {
      viewer.coverImage = await storePicture(image.coverImage, data);
      return absoluteUrl(viewer.coverImage);
    },
  },

  types: {
    Attachment: {
      url: ({ url }: Attachment, _, { absoluteUrl }) => absoluteUrl(url),
      thumbUrl: ({ thumbUrl }: Attachment, _, { absoluteUrl }) => absoluteUrl(thumbUrl),
    },
  },
};

/**
 * Stores a file that was sent to an upload address from `createFile`. Each address works once. Returns the HTTP status.
 */
export function receiveUpload(data: Data, secret: string, bytes: Uint8Array): number {
  const upload = pendingUploads(data).get(secret);
  if (!upload) return 404;
  pendingUploads(data).delete(secret);
  const type = detectPictureType(bytes);
  if (!type) return 415;
  const { fileId: id, ownerId, purpose } = upload;
  if (purpose === 'ProfileImages') data.files.set(id, { type, bytes });
  else attachFile(data, { id, ownerId, filename: '', fileType: 'image' }, { type, bytes });
  return 200;
}
