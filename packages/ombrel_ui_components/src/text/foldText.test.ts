import { expect, test } from 'vitest';
import { cutText, foldText } from './foldText';
import { splitLinks, splitLinksUpTo } from './links';

const folded = (lines: string[]) => {
  const cut = foldText(lines, 2, 'see more');
  return cut === undefined ? undefined : lines.join('').slice(0, cut);
};

test.each([
  ['fits', ['one ', 'two'], undefined],
  [
    'leaves room for the words that unfold it',
    ['one ', 'a line of twenty-four ch', 'three'],
    'one a line of tw',
  ],
  ['a short last line has room as it is', ['one ', 'two\n', 'three'], 'one two'],
  ['ends before a link that it would cut', ['read\n', 'this: https://a.example/', 'long/way'], 'read\nthis:'],
  [
    'cuts a link that nothing stands before',
    ['https://a.example/', 'one/long/way/', 'home'],
    'https://a.example/o',
  ],
  ['keeps no empty lines at its end', ['one\n', '\n', 'three'], 'one'],
])('%s', (_, lines, shown) => expect(folded(lines)).toBe(shown));

test.each([
  ['a👍b', 2, 'a'],
  ['a👍🏽b', 4, 'a'],
  ['a👨‍👩‍👧b', 6, 'a'],
  ['🇩🇪🇫🇷', 6, '🇩🇪'],
  ['ae\u0301b', 2, 'a'],
  ['a👍🏽b', 5, 'a👍🏽'],
])('%s is not cut within a letter at %i', (text, at, shown) =>
  expect(text.slice(0, cutText(text, at))).toBe(shown),
);

test('the beginning of an address leads to the whole one', () => {
  const [look, link, ...rest] = splitLinksUpTo('look: https://a.example/b and www.c.example', 22);
  expect([look!.text, link, rest]).toEqual([
    'look: ',
    { text: 'https://a.exampl', link: 'https://a.example/b' },
    [],
  ]);
});

test('finds addresses without the marks around them', () => {
  const text =
    'Ask (www.a.example/b_(c)), ann.b@a.example, or https://a.example/?q=1&r=2#s. Not a.b or @ann! 看https://b.example。好';
  const parts = splitLinks(text);
  expect(parts.map((part) => part.text).join('')).toBe(text);
  expect(parts.flatMap(({ link }) => link ?? [])).toEqual([
    'https://www.a.example/b_(c)',
    'mailto:ann.b@a.example',
    'https://a.example/?q=1&r=2#s',
    'https://b.example',
  ]);
});

test('an address may end before thousands of marks', () => {
  const marks = '!'.repeat(100_000);
  expect(splitLinks(`https://a.example/${marks}`).map(({ text }) => text)).toEqual([
    'https://a.example/',
    marks,
  ]);
});
