// After the export: the app's own script names each file that some page needs, several hundred of them, and a name is
// mostly a hash, which nothing packs. A quarter of the hash tells the files of two builds apart as well.
import { globSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { webRoot } from './output.ts';

const folder = join(webRoot, '_expo/static/js/web');
const fullName = /(?:__)?(\w+)-(?:[0-9a-f]{16}-)?([0-9a-f]{8})[0-9a-f]{24}\.js/g;
const shorten = (text: string) => text.replace(fullName, '$1-$2.js');

const scripts = globSync('*.js', { cwd: folder });
if (new Set(scripts.map(shorten)).size < scripts.length) throw new Error('Two files would share one name');
for (const file of [...scripts.map((name) => join(folder, name)), join(webRoot, 'index.html')])
  writeFileSync(file, shorten(readFileSync(file, 'utf8')));
for (const name of scripts) renameSync(join(folder, name), join(folder, shorten(name)));
