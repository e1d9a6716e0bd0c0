import { expect, test } from 'vitest';
import { insertMention, findCompletion, findMentionQuery } from './mentions';

test.each([
  ['hi @an', 6, 'an', 'hi @ann '],
  ['hi @an there', 6, 'an', 'hi @ann there'],
  ['@a @bob', 2, 'a', '@ann @bob'],
  ['to ann@', 7, undefined, ''],
  ['hi @', 4, undefined, ''],
  ['hi @an ', 7, undefined, ''],
])('a mention in "%s" at %i searches for %s and becomes "%s"', (text, cursor, query, chosen) => {
  const mention = findMentionQuery(text, cursor);
  expect(mention?.query).toBe(query);
  if (mention) expect(insertMention(text, mention, 'ann').text).toBe(chosen);
});

test.each([
  ['an', 'Anna'],
  ['ann', undefined],
  ['bell', undefined],
  ['', undefined],
])('Enter after "@%s" completes %s', (typed, name) =>
  expect(findCompletion(typed, [{ name: 'Anna' }, { name: 'ann' }])).toBe(name),
);
