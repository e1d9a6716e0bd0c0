import type { IncomingMessage, ServerResponse } from 'node:http';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

/** For content that the build hasn't compressed. Quality 6 takes 50 ms for 1.6 MB; the best takes 3 s and saves 12%. */
export const compressors = {
  br: (bytes: Buffer) =>
    promisify(brotliCompress)(bytes, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }),
  gzip: promisify(gzip),
} as const;
export type Encoding = keyof typeof compressors;

export function acceptedEncoding({ headers }: IncomingMessage): Encoding | undefined {
  const accepted = headers['accept-encoding'] ?? '';
  return (['br', 'gzip'] as const).find((name) => accepted.includes(name));
}

/** Sends a response, compressed if it exceeds one network packet: a feed shrinks to a sixth in half a millisecond. */
export async function sendCompressed(request: IncomingMessage, response: ServerResponse, text: string) {
  const bytes = Buffer.from(text);
  const encoding = bytes.length > 1400 ? acceptedEncoding(request) : undefined;
  if (!encoding) return response.end(bytes);
  const compressed = await compressors[encoding](bytes);
  return response.setHeader('content-encoding', encoding).end(compressed);
}
