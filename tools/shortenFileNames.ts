// Runs after the export. Shortens the hashes in file names to a quarter, which is still enough to tell the files of two
// builds apart. The app's main script contains several hundred of these names, and hashes don't compress.
import { globSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { webRoot } from './output.ts';

const folder = join(webRoot, '_expo/static/js/web');
const longName = /(?:__)?(\w+)-(?:[0-9a-f]{16}-)?([0-9a-f]{8})[0-9a-f]{24}\.js/g;
const shorten = (text: string) => text.replace(longName, '$1-$2.js');

const scripts = globSync('*.js', { cwd: folder });
if (new Set(scripts.map(shorten)).size < scripts.length) throw new Error('Two files would get the same name');
for (const file of [...scripts.map((name) => join(folder, name)), join(webRoot, 'index.html')])
  writeFileSync(file, shorten(readFileSync(file, 'utf8')));
for (const name of scripts) renameSync(join(folder, name), join(folder, shorten(name)));
