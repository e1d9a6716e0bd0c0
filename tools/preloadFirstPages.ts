// Runs after the export. Makes index.html preload the code and texts of the first page while the main script still
// loads. Also joins the many files of that code into one, which loads faster on slow networks.
import { createHash } from 'node:crypto';
import { globSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { languages } from '../src/localization/languages.ts';
import { webRoot as root } from './output.ts';

const folder = '/_expo/static/js/web';
const readFile = (file: string) => readFileSync(join(root, file), 'utf8');

const mainScriptFile = globSync(`${folder.slice(1)}/index-*.js`, { cwd: root }).find((file) =>
  readFile(file).includes('/MainPage-'),
);
if (!mainScriptFile) throw new Error('The export has no script that opens the main page');
let mainScript = readFile(mainScriptFile);

/** Returns the list of files that the app loads for a page or a language, as written in the main script. */
function findFileList(module: string): string {
  const [list] = new RegExp(`\\["[^\\]]*/${module}-[0-9a-f]{32}\\.js"[^\\]]*\\]`).exec(mainScript) ?? [];
  if (!list) throw new Error(`The export has no files for ${module}`);
  return list;
}

/** Joins the files that the app loads for a page into one, and makes the app load that one instead. */
function joinFiles(page: string): string[] {
  const list = findFileList(page);
  const code = [
    ...(JSON.parse(list) as string[]).map((file) => readFile(file).replace(/^\/\/# .*$/gm, '')),
    // Marks the joined files as loaded, so that other pages that need them don't fetch them again.
    `for(const file of ${list})__expo_chunk_completion__.add(new URL(file,document.baseURI).href);`,
  ].join('\n');
  const joinedFiles = [`${folder}/${page}-${createHash('md5').update(code).digest('hex')}.js`];
  writeFileSync(join(root, joinedFiles[0]!), code);
  mainScript = mainScript.replaceAll(list, JSON.stringify(joinedFiles));
  return joinedFiles;
}

const files = {
  signedIn: joinFiles('MainPage'),
  signedOut: joinFiles('firstPages'),
  texts: Object.fromEntries(
    languages.map((code) => [code, code === 'en' ? [] : (JSON.parse(findFileList(code)) as string[])]),
  ),
};
// New users see these pages next, and would otherwise wait for dozens of files.
for (const pages of ['signInPages', 'stepPages']) joinFiles(pages);
writeFileSync(join(root, mainScriptFile), mainScript);

/** Runs in index.html, so it can't use anything else from this file. */
function preload({ signedIn, signedOut, texts }: typeof files) {
  const preloadScript = (href: string) =>
    document.head.append(
      Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', href }),
    );
  (localStorage.getItem('GQL_ACCESS_TOKEN') ? signedIn : signedOut).forEach(preloadScript);
  const user = JSON.parse(localStorage.getItem('users/current_user') ?? '{}') as { language?: string[] };
  const locales = user.language?.[0] ? [user.language[0]] : navigator.languages;
  const language = locales.map((locale) => locale.slice(0, 2)).find((code) => texts[code]);
  texts[language ?? 'en']?.forEach(preloadScript);
}

const preloadTag = `<script>(${preload.toString()})(${JSON.stringify(files)})</script>`;
writeFileSync(
  join(root, 'index.html'),
  readFile('index.html').replace('</head>', () => `  ${preloadTag}\n  </head>`),
);
