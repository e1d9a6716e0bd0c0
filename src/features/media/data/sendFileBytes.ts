import { abortWhenStalled } from '../../../core/graphql/abortWhenStalled';
import type { UploadFile } from '../../../core/graphql/protocol';

/**
 * Uploads a file to its single-use URL, without the user's token. If the session ends, aborts the upload and, like any
 * request, never resolves.
 */
export function sendFileBytes(
  uploadUrl: string,
  { source }: UploadFile,
  session: AbortSignal,
): Promise<void> {
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open('PUT', uploadUrl);
    request.setRequestHeader('content-type', 'application/octet-stream');
    const abort = () => request.abort();
    session.addEventListener('abort', abort);
    request.addEventListener('loadend', () => {
      session.removeEventListener('abort', abort);
      if (session.aborted) return;
      if (request.status >= 200 && request.status < 300) resolve();
      else reject(new Error(`the upload ended with status ${request.status}`));
    });
    abortWhenStalled(request);
    // For an object with a `uri`, React Native streams the file from disk.
    request.send(typeof source === 'string' ? ({ uri: source } as unknown as Blob) : source);
  });
}
