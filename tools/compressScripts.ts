import { globSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';

/**
 * Packs each script of an export once, as small as Brotli can: a tenth smaller than what a server has time for. Servers
 * give out the file ending in ".br" instead of its neighbour.
 */
export async function compressScripts(root: string) {
  const folder = join(root, '_expo/static/js/web');
  await Promise.all(
    globSync('*.js', { cwd: folder }).map(async (name) => {
      const packed = await promisify(brotliCompress)(await readFile(join(folder, name)));
      await writeFile(join(folder, `${name}.br`), packed);
    }),
  );
}
