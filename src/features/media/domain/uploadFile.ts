import { fileExists } from '../../../core/device/fileExists';
import type { UploadFile } from '../../../core/graphql/protocol';
import { logError } from '../../../core/logging/logger';
import { failed, success } from '../../../core/result';
import { Session } from '../../../core/session/Session';
import { locate } from '../../../dependency_injection/locator';
import { createFile, createFileFailure, type FilePurpose } from '../data/filesRepository';
import { sendFileBytes } from '../data/sendFileBytes';

/** Uploads a file. Returns its id for use in other requests. */
export async function uploadFile(file: UploadFile, purpose: FilePurpose) {
  if (!fileExists(file)) return failed(createFileFailure('no such file'));
  const { signal } = locate(Session);
  const createdFile = await createFile(purpose);
  if ('failure' in createdFile) return createdFile;
  try {
    await sendFileBytes(createdFile.value.uploadUrl, file, signal);
    return success(createdFile.value.id);
  } catch (error) {
    logError(error, 'uploading a file');
    return failed(createFileFailure(error));
  }
}
