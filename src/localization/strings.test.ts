import { expect, it, vi } from 'vitest';
import { setAppLocale, strings, waitForTexts } from './strings';
import { loadTranslation } from './translations';

const page = { documentElement: { lang: 'en' } };
vi.stubGlobal('document', page);
vi.stubGlobal('navigator', { languages: ['fr-CA', 'en'] });

it.each([
  [['de', 'en'], 'en'],
  [['de', undefined], 'fr'],
  [['it'], 'en'],
])('after setting the locales %j, the texts are in "%s"', async (locales, language) => {
  for (const locale of locales) setAppLocale(locale);
  await waitForTexts();
  // The texts of an earlier locale may still be loading.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect([strings().language, page.documentElement.lang]).toEqual([language, language]);
});

it('when the next page opens, retries texts that failed to load', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(loadTranslation, 'ja').mockRejectedValueOnce(new Error('no connection'));
  setAppLocale('ja');
  await waitForTexts();
  expect(strings().language).not.toBe('ja');
  await waitForTexts();
  expect(strings().language).toBe('ja');
});
