// Builds the app for the browser. With --developer it includes the developer menu, which the browser tests need.
import { execFileSync } from 'node:child_process';
import { copyFileSync } from 'node:fs';
import { join } from 'node:path';
import { compressScripts } from './compressScripts.ts';
import { webRoot } from './output.ts';

const expo = join(import.meta.dirname, '../node_modules/.bin/expo');
const developerSettings = process.argv.includes('--developer') && {
  EXPO_PUBLIC_DEVELOPER_MENU: '1',
  EXPO_PUBLIC_STAGING_BACKEND: 'http://staging.ombrel.test',
};
execFileSync(process.execPath, [expo, 'export', '-p', 'web', '--output-dir', webRoot], {
  stdio: 'inherit',
  env: { ...process.env, ...developerSettings },
});
copyFileSync(join(import.meta.dirname, '../dist/LICENSES.md'), join(webRoot, 'LICENSES.md'));
await import('./preloadFirstPages.ts');
await import('./shortenFileNames.ts');
await compressScripts(webRoot);
