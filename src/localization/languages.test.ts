import { expect, it } from 'vitest';
import { chooseLanguage } from './languages';

it.each([
  [['pt-BR', 'en-US'], 'pt'],
  [['it-IT', 'ka-GE', 'de-DE'], 'ka'],
  [['zh-Hant-TW'], 'zh'],
  [['fil-PH'], 'tl'],
  [['it-IT'], 'en'],
  [[], 'en'],
])('on a device with the locales %j, the app is in "%s"', (locales, language) =>
  expect(chooseLanguage(locales)).toBe(language),
);
