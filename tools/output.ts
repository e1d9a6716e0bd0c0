import { join, resolve } from 'node:path';

/** The folder for builds and test results. Set OUTPUT=dist/mine to keep another build in the same working copy. */
export const outputFolder = resolve(import.meta.dirname, '..', process.env.OUTPUT ?? 'dist');
export const webRoot = join(outputFolder, 'web');
