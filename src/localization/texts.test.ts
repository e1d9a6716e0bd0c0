import { describe, expect, it } from 'vitest';
import { languages, type Language } from './languages';
import { textTable, type Strings } from './textTable';
import { loadTranslation } from './translations';

const english = textTable('en');
const translationOf = (language: Language) => (language === 'en' ? english : loadTranslation[language]());

/** 14 and 16 take the plural in every language, even in Tagalog. */
const values = ['14', '16', '24'];

/** Returns the final text, with a different value for each parameter. */
function textOf(texts: Partial<Strings>, key: keyof Strings, given = values): string {
  const text = texts[key];
  return typeof text === 'function' ? (text as (...all: string[]) => string)(...given) : (text ?? '');
}

/** What a translation must keep: the values, the links and the number of lines. */
const structureOf = (text: string) => ({
  values: values.filter((value) => text.includes(value)),
  links: text.match(/\]\(\w+\)/g),
  lines: text.split('\n').length,
});

describe.each(languages)('the texts in "%s"', (language) => {
  it('have the same values, links and number of lines as the English ones', async () => {
    const texts = await translationOf(language);
    for (const key of Object.keys(texts) as (keyof Strings)[])
      expect.soft(structureOf(textOf(texts, key)), key).toEqual(structureOf(textOf(english, key)));
  });

  it('have no gaps, double spaces or double punctuation', async () => {
    const texts = await translationOf(language);
    const mistakes = /^$| {2}|undefined|[^.]\.\.(?!\.)|[?？]{2}/;
    for (const key of Object.keys(texts) as (keyof Strings)[])
      expect.soft(textOf(texts, key), key).not.toMatch(mistakes);
  });

  it('ask the user to type exactly the word that confirms deleting the account', async () => {
    const { typeDeleteToConfirm, deleteAction } = { ...english, ...(await translationOf(language)) };
    expect(typeDeleteToConfirm).toContain(deleteAction);
  });

  it.skipIf(language === 'en')('contain no copy of an English text', async () => {
    const texts = await translationOf(language);
    const keys = Object.keys(texts) as (keyof Strings)[];
    const counts = [values, ['0', '0', '0']];
    const isEnglish = (key: keyof Strings) =>
      counts.every((given) => textOf(texts, key, given) === textOf(english, key, given));
    expect(keys.filter(isEnglish)).toEqual([]);
  });
});

it('formats counts and plurals for each language', async () => {
  const table = async (language: Exclude<Language, 'en'>) =>
    textTable(language, await loadTranslation[language]());
  const [de, fr, hi, ka, tl] = await Promise.all([
    table('de'),
    table('fr'),
    table('hi'),
    table('ka'),
    table('tl'),
  ]);
  expect([english, de, fr, ka, hi].map((texts) => texts.plusCount(123456))).toEqual([
    '+123,456',
    '+123.456',
    '+123\u202f456',
    '+123\u00a0456',
    '+1,23,456',
  ]);
  expect([1, 2, 1000].map(de.moreReplies)).toEqual(['1 more reply', '2 more replies', '1.000 more replies']);
  expect(['1', '1.000', '1.5K'].map(de.viewsCount)).toEqual(['1 Aufruf', '1.000 Aufrufe', '1.5K Aufrufe']);
  const word = (text: string) => text.replace(/\d+ /, '');
  expect(word(fr.membersCount(0))).toBe(word(fr.membersCount(1)));
  expect(word(fr.membersCount(2))).not.toBe(word(fr.membersCount(1)));
  expect(word(tl.membersCount(10))).toBe(word(tl.membersCount(1)));
  expect(word(tl.membersCount(14))).not.toBe(word(tl.membersCount(1)));
});
