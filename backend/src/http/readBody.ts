import type { IncomingMessage } from 'node:http';

/** Videos are the largest that comes: 100 MiB and what the form adds. */
const largest = 110 * 1024 * 1024;

/** The whole body. bytesPerSecond slows it down, so that a test sees an upload's progress. */
export async function readBody(
  request: IncomingMessage,
  bytesPerSecond = Infinity,
  limit = largest,
): Promise<Buffer<ArrayBuffer>> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size > limit) throw new Error('the body is too large');
    chunks.push(chunk);
    if (bytesPerSecond < Infinity)
      await new Promise((resolve) => setTimeout(resolve, (chunk.length / bytesPerSecond) * 1000));
  }
  return Buffer.concat(chunks);
}

export async function readJson(request: IncomingMessage): Promise<Record<string, unknown>> {
  const value: unknown = JSON.parse((await readBody(request)).toString());
  if (typeof value !== 'object' || value === null) throw new Error('the body is no JSON object');
  return value as Record<string, unknown>;
}
