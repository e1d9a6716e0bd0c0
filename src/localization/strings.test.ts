import { expect, it, vi } from 'vitest';
import { setAppLocale, strings, textsLoaded } from './strings';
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
  await textsLoaded();
  // The texts of an earlier locale may still be loading.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect([strings().language, page.documentElement.lang]).toEqual([language, language]);
});

it('when the next page opens, retries texts that failed to load', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(loadTranslation, 'ja').mockRejectedValueOnce(new Error('no connection'));
  setAppLocale('ja');
  await textsLoaded();
  expect(strings().language).not.toBe('ja');
  await textsLoaded();
  expect(strings().language).toBe('ja');
});
