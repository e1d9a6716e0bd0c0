import type { IncomingMessage } from 'node:http';

/** Reads the whole body. `bytesPerSecond` slows this down, so that a test can observe an upload's progress. */
export async function readBody(
  request: IncomingMessage,
  maxBytes: number,
  bytesPerSecond = Infinity,
): Promise<Buffer<ArrayBuffer>> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size > maxBytes) throw new Error('the body is too large');
    chunks.push(chunk);
    if (bytesPerSecond < Infinity)
      await new Promise((resolve) => setTimeout(resolve, (chunk.length / bytesPerSecond) * 1000));
  }
  return Buffer.concat(chunks);
}

/** Far more than any request without a file needs. */
const maxJsonBytes = 1024 * 1024;

export async function readJson(request: IncomingMessage): Promise<Record<string, unknown>> {
  const value: unknown = JSON.parse((await readBody(request, maxJsonBytes)).toString());
  if (typeof value !== 'object' || value === null) throw new Error('the body is no JSON object');
  return value as Record<string, unknown>;
}
