import { join, resolve } from 'node:path';

/** Builds and the tests' results. Whoever works beside others in one copy names a folder of their own: OUTPUT=dist/mine. */
export const output = resolve(import.meta.dirname, '..', process.env.OUTPUT ?? 'dist');
export const webRoot = join(output, 'web');
