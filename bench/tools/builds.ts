import { execFileSync } from 'node:child_process';
import { join } from 'node:path';
import { compressScripts } from '../../tools/compressScripts.ts';
import { output } from '../../tools/output.ts';

const root = join(import.meta.dirname, '../..');

/** Exports the yardstick as the app is exported, into a folder of its own. */
export async function buildYardstick(): Promise<string> {
  const folder = join(output, 'yardstick');
  execFileSync(join(root, 'node_modules/.bin/expo'), ['export', '-p', 'web', '--output-dir', folder], {
    cwd: join(root, 'bench/yardstick'),
    env: { ...process.env, EXPO_NO_TELEMETRY: '1' },
  });
  await compressScripts(folder);
  return folder;
}
