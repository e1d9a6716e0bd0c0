import { randomUUID } from 'node:crypto';
import type { Data } from '../data/data.ts';
import { Refusal } from '../refusal.ts';

const mib = 1024 * 1024;

/** Keeps an uploaded picture and answers its path. */
export async function storePicture(data: Data, upload: unknown, limit = 30 * mib): Promise<string> {
  if (!(upload instanceof File)) throw new Refusal('InvalidArgument', 'a file is missing');
  if (!upload.type.startsWith('image/')) throw new Refusal('InvalidArgument', 'the file is no picture');
  if (upload.size > limit) throw new Refusal('InvalidArgument', `the file is larger than ${limit / mib} MiB`);
  const id = randomUUID();
  data.files.set(id, { type: upload.type, bytes: await upload.bytes() });
  return `/media/files/${id}`;
}
