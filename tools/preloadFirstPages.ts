// After the export: lets index.html ask for the first page's code and texts while the app's own script still loads. That
// code comes in a file for each group of pages that share some of it; far from the server it is there sooner as one.
import { createHash } from 'node:crypto';
import { globSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { languages } from '../src/localization/languages.ts';
import { webRoot as root } from './output.ts';

const folder = '/_expo/static/js/web';
const read = (file: string) => readFileSync(join(root, file), 'utf8');

const entry = globSync(`${folder.slice(1)}/index-*.js`, { cwd: root }).find((file) =>
  read(file).includes('/MainPage-'),
);
if (!entry) throw new Error('The export has no script that opens the main page');
let script = read(entry);

/** The list of files that the app loads for a page or a language, as it stands in its script. */
function listOf(module: string): string {
  const [list] = new RegExp(`\\["[^\\]]*/${module}-[0-9a-f]{32}\\.js"[^\\]]*\\]`).exec(script) ?? [];
  if (!list) throw new Error(`The export has no files for ${module}`);
  return list;
}

/** Makes one file of those that the app loads for a page, and lets the app load that one. */
function joinFilesOf(page: string): string[] {
  const list = listOf(page);
  const code = [
    ...(JSON.parse(list) as string[]).map((file) => read(file).replace(/^\/\/# .*$/gm, '')),
    // Pages that share some of the files needn't fetch those again.
    `for(const file of ${list})__expo_chunk_completion__.add(new URL(file,document.baseURI).href);`,
  ].join('\n');
  const joined = [`${folder}/${page}-${createHash('md5').update(code).digest('hex')}.js`];
  writeFileSync(join(root, joined[0]!), code);
  script = script.replaceAll(list, JSON.stringify(joined));
  return joined;
}

const files = {
  signedIn: joinFilesOf('MainPage'),
  signedOut: joinFilesOf('firstPages'),
  texts: Object.fromEntries(
    languages.map((code) => [code, code === 'en' ? [] : (JSON.parse(listOf(code)) as string[])]),
  ),
};
// Whoever joins sees these next, and would wait for dozens of files.
for (const pages of ['signInPages', 'stepPages']) joinFilesOf(pages);
writeFileSync(join(root, entry), script);

/** Runs in index.html, where it finds nothing of this file. */
function preload({ signedIn, signedOut, texts }: typeof files) {
  const ask = (href: string) =>
    document.head.append(
      Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', href }),
    );
  (localStorage.getItem('GQL_ACCESS_TOKEN') ? signedIn : signedOut).forEach(ask);
  const user = JSON.parse(localStorage.getItem('users/current_user') ?? '{}') as { language?: string[] };
  const locales = user.language?.[0] ? [user.language[0]] : navigator.languages;
  const language = locales.map((locale) => locale.slice(0, 2)).find((code) => texts[code]);
  texts[language ?? 'en']?.forEach(ask);
}

const inline = `<script>(${preload.toString()})(${JSON.stringify(files)})</script>`;
writeFileSync(
  join(root, 'index.html'),
  read('index.html').replace('</head>', () => `  ${inline}\n  </head>`),
);
