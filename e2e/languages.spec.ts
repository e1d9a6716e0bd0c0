import { findClippedTexts } from './findClippedTexts.ts';
import { expect, openAppAs, test } from './fixtures.ts';
import { openLandingPage } from './signingIn.ts';

for (const [locale, lang, title, button] of [
  ['pt-BR', 'pt', 'Boas-vindas ao Ombrel', 'Vamos começar'],
  ['de', 'de', 'Willkommen bei Ombrel', 'Jetzt loslegen'],
  ['ka', 'ka', 'მოგესალმებით Ombrel-ში', 'დავიწყოთ'],
  ['ja', 'ja', 'ようこそ Ombrel へ', '始める'],
  ['it-IT', 'en', 'welcome to ombrel', "let's get started"],
] as const) {
  test.describe(`in a browser set to ${locale}`, () => {
    test.use({ locale, viewport: { width: 320, height: 640 } });

    test('the landing page is in the right language and no text is cut off', async ({ page }) => {
      const loadedLanguages: string[] = [];
      page.on('request', (request) =>
        loadedLanguages.push(...(/\/(\w\w)-\w+\.js/.exec(request.url()) ?? []).slice(1)),
      );
      await openLandingPage(page);
      await expect(page.getByRole('heading', { name: title })).toBeVisible();
      await expect(page.getByRole('button', { name: button })).toBeVisible();
      await expect(page.locator('html')).toHaveAttribute('lang', lang);
      expect(await page.evaluate(findClippedTexts, false)).toEqual([]);
      expect(new Set(loadedLanguages)).toEqual(new Set(lang === 'en' ? [] : [lang]));
    });
  });
}

test('errors are in the user’s language; after the session has ended, the landing page is in the browser’s language', async ({
  page,
  backend,
}) => {
  backend.controls.person('ann').languages = ['de'];
  await openAppAs(page, backend, 'ann');
  backend.controls.planResponse('getUserCircles', { refuse: 'PermissionDenied' });
  await page.getByRole('button', { name: 'Menü' }).click();
  await expect(page.getByRole('alert')).toContainText('Das hat nicht geklappt');
  backend.controls.endSessions('ann');
  await page.reload();
  await expect(page.getByRole('button', { name: "let's get started" })).toBeVisible();
});
