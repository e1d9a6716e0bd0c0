import type { IncomingMessage, ServerResponse } from 'node:http';

/** Sends a file or the requested range of it. Without range requests, browsers can't seek in a video. */
export function sendBytes(request: IncomingMessage, response: ServerResponse, bytes: Uint8Array) {
  response.setHeader('accept-ranges', 'bytes');
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(request.headers.range ?? '') ?? [];
  if (from === undefined) return response.end(bytes);
  const last = Math.min(to ? Number(to) : Infinity, bytes.length - 1);
  if (Number(from) > last) {
    return response.writeHead(416, { 'content-range': `bytes */${bytes.length}` }).end();
  }
  response.writeHead(206, { 'content-range': `bytes ${from}-${last}/${bytes.length}` });
  return response.end(bytes.subarray(Number(from), last + 1));
}
