// After the export: lets index.html ask for the first page's code and texts while the app's own script still loads.
import { globSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { languages } from '../src/localization/languages.ts';

const folder = join(import.meta.dirname, '../dist/web');
const scripts = globSync('_expo/static/js/web/index-*.js', { cwd: folder }).map((file) =>
  readFileSync(join(folder, file), 'utf8'),
);

/** The files that the app loads for a page or a language, as they stand in its script. */
function filesOf(module: string): string[] {
  for (const script of scripts) {
    const [files] = new RegExp(`\\["[^\\]]*/${module}-[0-9a-f]{32}\\.js"[^\\]]*\\]`).exec(script) ?? [];
    if (files) return JSON.parse(files) as string[];
  }
  throw new Error(`The export has no files for ${module}`);
}

const files = {
  signedIn: filesOf('MainPage'),
  signedOut: filesOf('firstPages'),
  texts: Object.fromEntries(languages.map((code) => [code, code === 'en' ? [] : filesOf(code)])),
};

/** Runs in index.html, where it finds nothing of this file. */
function preload({ signedIn, signedOut, texts }: typeof files) {
  const ask = (href: string) =>
    document.head.append(
      Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', href }),
    );
  (sessionStorage.getItem('GQL_ACCESS_TOKEN') ? signedIn : signedOut).forEach(ask);
  const user = JSON.parse(sessionStorage.getItem('users/current_user') ?? '{}') as { language?: string[] };
  const locales = user.language?.[0] ? [user.language[0]] : navigator.languages;
  const language = locales.map((locale) => locale.slice(0, 2)).find((code) => texts[code]);
  texts[language ?? 'en']?.forEach(ask);
}

const page = join(folder, 'index.html');
const script = `<script>(${preload.toString()})(${JSON.stringify(files)})</script>`;
writeFileSync(
  page,
  readFileSync(page, 'utf8').replace('</head>', () => `  ${script}\n  </head>`),
);
