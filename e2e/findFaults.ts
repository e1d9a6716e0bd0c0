import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Page } from '@playwright/test';
import type Axe from 'axe-core';

const engine = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

/** What an accessibility engine finds wrong with the page as it stands. */
export async function findFaults(page: Page): Promise<string[]> {
  await page.evaluate(`if (!window.axe) { ${engine} }`);
  return page.evaluate(async () => {
    const { axe } = globalThis as unknown as { axe: typeof Axe };
    const { violations } = await axe.run(
      {
        exclude: [
          // "add a post" stands between the tabs of the app, and "Chat, 2 unread" shows the number before its name.
          '[role=tablist]:has([aria-label="add a post"])',
        ],
      },
      {
        runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'],
        rules: {
          'aria-dialog-name': { enabled: true },
          'empty-heading': { enabled: true },
          // `findPaleTexts` looks for these, and white on the app's blue is wanted.
          'color-contrast': { enabled: false },
        },
      },
    );
    return violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));
  });
}
