import type { UploadFile } from '../../../core/graphql/protocol';

/** A large file takes its time; one whose bytes no longer move doesn't arrive. */
const longestPause = 30_000;

/** Sends a file to the address that was made for it, and nothing of the person's session with it. */
export function sendFileBytes(address: string, { source }: UploadFile): Promise<void> {
  return new Promise((sent, fail) => {
    const request = new XMLHttpRequest();
    let pause: ReturnType<typeof setTimeout>;
    const waitOn = () => {
      clearTimeout(pause);
      pause = setTimeout(() => request.abort(), longestPause);
    };
    request.open('PUT', address);
    request.setRequestHeader('content-type', 'application/octet-stream');
    request.upload.addEventListener('progress', waitOn);
    request.addEventListener('loadend', () => {
      clearTimeout(pause);
      if (request.status >= 200 && request.status < 300) sent();
      else fail(new Error(`the upload ended with status ${request.status}`));
    });
    waitOn();
    // React Native reads a local file that is described by its address from the disk, as it goes out.
    request.send(typeof source === 'string' ? ({ uri: source } as unknown as Blob) : source);
  });
}
