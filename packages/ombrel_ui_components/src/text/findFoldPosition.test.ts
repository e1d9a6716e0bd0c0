import { expect, test } from 'vitest';
import { findCutPosition, findFoldPosition } from './findFoldPosition';
import { splitLinks, splitLinksUpTo } from './links';

const foldText = (lines: string[]) => {
  const cut = findFoldPosition(lines, 2, 'see more');
  return cut === undefined ? undefined : lines.join('').slice(0, cut);
};

test.each([
  ['doesn’t cut a text that fits', ['one ', 'two'], undefined],
  ['leaves room for "see more"', ['one ', 'a line of twenty-four ch', 'three'], 'one a line of tw'],
  ['keeps a short last line, which has room for "see more"', ['one ', 'two\n', 'three'], 'one two'],
  ['cuts before a link, not inside it', ['read\n', 'this: https://a.example/', 'long/way'], 'read\nthis:'],
  [
    'cuts inside a link if there is no text before it',
    ['https://a.example/', 'one/long/way/', 'home'],
    'https://a.example/o',
  ],
  ['removes empty lines at the end', ['one\n', '\n', 'three'], 'one'],
])('findFoldPosition %s', (_, lines, shown) => expect(foldText(lines)).toBe(shown));

test.each([
  ['a👍b', 2, 'a'],
  ['a👍🏽b', 4, 'a'],
  ['a👨‍👩‍👧b', 6, 'a'],
  ['🇩🇪🇫🇷', 6, '🇩🇪'],
  ['ae\u0301b', 2, 'a'],
  ['a👍🏽b', 5, 'a👍🏽'],
])('cutting %s at %i doesn’t split a character', (text, at, shown) =>
  expect(text.slice(0, findCutPosition(text, at))).toBe(shown),
);

test('a link that is cut off still opens the whole address', () => {
  const [look, link, ...rest] = splitLinksUpTo('look: https://a.example/b and www.c.example', 22);
  expect([look!.text, link, rest]).toEqual([
    'look: ',
    { text: 'https://a.exampl', link: 'https://a.example/b' },
    [],
  ]);
});

test('splitLinks finds addresses without the punctuation around them', () => {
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

test('splitLinks handles an address that is followed by thousands of punctuation marks', () => {
  const marks = '!'.repeat(100_000);
  expect(splitLinks(`https://a.example/${marks}`).map(({ text }) => text)).toEqual([
    'https://a.example/',
    marks,
  ]);
});
