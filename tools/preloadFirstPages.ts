// After the export: lets index.html ask for the code of the first page while the app's own script still loads.
import { globSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const folder = join(import.meta.dirname, '../dist/web');
const scripts = globSync('_expo/static/js/web/index-*.js', { cwd: folder }).map((file) =>
  readFileSync(join(folder, file), 'utf8'),
);

/** The files that the app loads for a page, as they stand in its script. */
function filesOf(page: string): string {
  for (const script of scripts) {
    const [files] = new RegExp(`\\["[^\\]]*/${page}-[0-9a-f]{32}\\.js"[^\\]]*\\]`).exec(script) ?? [];
    if (files) return files;
  }
  throw new Error(`The export has no files for ${page}`);
}

const preload = `<script>
      for (const href of sessionStorage.getItem('GQL_ACCESS_TOKEN') ? ${filesOf('MainPage')} : ${filesOf('firstPages')})
        document.head.append(Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', href }));
    </script>`;
const page = join(folder, 'index.html');
writeFileSync(
  page,
  readFileSync(page, 'utf8').replace('</head>', () => `  ${preload}\n  </head>`),
);
