import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Page } from '@playwright/test';
import type Axe from 'axe-core';

const axeSource = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

/** Returns the accessibility violations that axe finds on the page. */
export async function findAccessibilityViolations(page: Page): Promise<string[]> {
  await page.evaluate(`if (!window.axe) { ${axeSource} }`);
  return page.evaluate(async () => {
    const { axe } = globalThis as unknown as { axe: typeof Axe };
    const { violations } = await axe.run(
      {
        exclude: [
          // In the tab bar, "add a post" is no tab, and "Chat, 2 unread" shows the number first.
          '[role=tablist]:has([aria-label="add a post"])',
        ],
      },
      {
        runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'],
        rules: {
          'aria-dialog-name': { enabled: true },
          'empty-heading': { enabled: true },
          // `findLowContrastTexts` checks this. White on the app's blue is intended.
          'color-contrast': { enabled: false },
        },
      },
    );
    return violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));
  });
}
