import { abortWhenStalled } from '../../../core/graphql/abortWhenStalled';
import type { UploadFile } from '../../../core/graphql/protocol';

/**
 * Uploads a file to its single-use URL, without the user's token. If the session ends, aborts the upload and, like any
 * request, never resolves.
 */
export function sendFileBytes(address: string, { source }: UploadFile, session: AbortSignal): Promise<void> {
  return new Promise((sent, fail) => {
    const request = new XMLHttpRequest();
    request.open('PUT', address);
    request.setRequestHeader('content-type', 'application/octet-stream');
    const stop = () => request.abort();
    session.addEventListener('abort', stop);
    request.addEventListener('loadend', () => {
      session.removeEventListener('abort', stop);
      if (session.aborted) return;
      if (request.status >= 200 && request.status < 300) sent();
      else fail(new Error(`the upload ended with status ${request.status}`));
    });
    abortWhenStalled(request);
    // For an object with a `uri`, React Native streams the file from disk.
    request.send(typeof source === 'string' ? ({ uri: source } as unknown as Blob) : source);
  });
}
