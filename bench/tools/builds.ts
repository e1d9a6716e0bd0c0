import { execFileSync } from 'node:child_process';
import { join } from 'node:path';

const root = join(import.meta.dirname, '../..');

/** The exported app; another folder lets an earlier build be measured. */
export const appFolder = process.env.WEB_ROOT ?? join(root, 'dist/web');

/** Exports the yardstick as the app is exported, into a folder of its own. */
export function buildYardstick(): string {
  const folder = join(root, 'dist/yardstick');
  execFileSync(join(root, 'node_modules/.bin/expo'), ['export', '-p', 'web', '--output-dir', folder], {
    cwd: join(root, 'bench/yardstick'),
    env: { ...process.env, EXPO_NO_TELEMETRY: '1' },
  });
  return folder;
}
