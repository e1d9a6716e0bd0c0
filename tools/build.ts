// Exports the app for the browser.
import { execFileSync } from 'node:child_process';
import { join } from 'node:path';
import { webRoot } from './output.ts';

const expo = join(import.meta.dirname, '../node_modules/.bin/expo');
execFileSync(process.execPath, [expo, 'export', '-p', 'web', '--output-dir', webRoot], { stdio: 'inherit' });
await import('./preloadFirstPages.ts');
