import { execFileSync } from 'node:child_process';
import { join } from 'node:path';
import { compressScripts } from '../../tools/compressScripts.ts';
import { outputFolder } from '../../tools/output.ts';

const root = join(import.meta.dirname, '../..');

/**
 * Builds the yardstick, an empty app with the same libraries, in the same way as the real app. Returns the folder of
 * the build.
 */
export async function buildYardstick(): Promise<string> {
  const folder = join(outputFolder, 'yardstick');
  execFileSync(join(root, 'node_modules/.bin/expo'), ['export', '-p', 'web', '--output-dir', folder], {
    cwd: join(root, 'bench/yardstick'),
    env: { ...process.env, EXPO_NO_TELEMETRY: '1' },
  });
  await compressScripts(folder);
  return folder;
}
