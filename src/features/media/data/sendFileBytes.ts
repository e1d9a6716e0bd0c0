import { abortWhenStalled } from '../../../core/graphql/abortWhenStalled';
import type { UploadFile } from '../../../core/graphql/protocol';

/**
 * Sends a file to the address that was made for it, and nothing of the person's session with it. When the session ends, so
 * does the upload, and like a request it is never answered.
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
    // React Native reads a local file that is described by its address from the disk, as it goes out.
    request.send(typeof source === 'string' ? ({ uri: source } as unknown as Blob) : source);
  });
}
