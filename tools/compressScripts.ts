import { globSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';

/**
 * Compresses each script of a build with Brotli's best quality, which saves a tenth of the size but is too slow for a
 * server that compresses while it responds. Servers send the ".br" file instead of the original.
 */
export async function compressScripts(root: string) {
  const folder = join(root, '_expo/static/js/web');
  await Promise.all(
    globSync('*.js', { cwd: folder }).map(async (name) => {
      const compressed = await promisify(brotliCompress)(await readFile(join(folder, name)));
      await writeFile(join(folder, `${name}.br`), compressed);
    }),
  );
}
