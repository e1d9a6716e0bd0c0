import { expect, it, vi } from 'vitest';
import { setAppLocale, strings, textsLoaded } from './strings';

const page = { documentElement: { lang: 'en' } };
vi.stubGlobal('document', page);
vi.stubGlobal('navigator', { languages: ['fr-CA', 'en'] });

it.each([
  [['de', 'en'], 'en'],
  [['de', undefined], 'fr'],
  [['it'], 'en'],
])('after the wishes %j it speaks "%s"', async (wishes, language) => {
  for (const wish of wishes) setAppLocale(wish);
  await textsLoaded();
  // A slower text of an earlier wish may still come.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect([strings().language, page.documentElement.lang]).toEqual([language, language]);
});
