import { expect, test } from 'vitest';
import { listOf, type Id } from '../../../core/paging';
import { threadRows, type ThreadShape } from './threadRows';

/** The replies to each comment, and to the post (""). "..." at the end stands for replies that aren't loaded. */
type Thread = Record<Id, string>;

function shapeOf(thread: Thread, rest: Partial<ThreadShape> = {}): ThreadShape {
  const namesOf = (id: Id) => (thread[id] ?? '').split(' ').filter(Boolean);
  const repliesTo = (id: Id) => namesOf(id).filter((name) => name !== '...');
  const countReplies = (id: Id): number =>
    repliesTo(id).reduce((sum, reply) => sum + 1 + countReplies(reply), 0) +
    (namesOf(id).includes('...') ? 7 : 0);
  return {
    pinned: [],
    countReplies,
    repliesOf: (id) => listOf(repliesTo(id), namesOf(id).includes('...')),
    isFolded: () => false,
    isLoading: () => false,
    ...rest,
  };
}

/** Draws the rows as text. "|" is a connecting line that continues below the row. */
const draw = (shape: ThreadShape) =>
  threadRows(shape, []).map(({ commentId, level, lines, hidden }) => {
    const bars = Array.from({ length: level + 1 }, (_, i) => (lines.includes(i) ? '|' : '-')).join('');
    return `${bars} ${hidden ? `${hidden.count} more of ${commentId}` : commentId}`;
  });

const thread = { '': 'a e', a: 'b d', b: 'c', e: 'f ...' };

test.each<[string, ThreadShape, string[]]>([
  [
    'replies below their parent',
    shapeOf(thread),
    ['| a', '|| b', '|-- c', '-- d', '| e', '|- f', '-- 7 more of e'],
  ],
  [
    'folded replies as a number',
    shapeOf(thread, { isFolded: (id) => id === 'a' }),
    ['| a', '-- 3 more of a', '| e', '|- f', '-- 7 more of e'],
  ],
  [
    'a pinned reply only at the top',
    shapeOf(thread, { pinned: ['b'] }),
    ['| b', '-- c', '| a', '-- d', '| e', '|- f', '-- 7 more of e'],
  ],
  [
    'replies below the fifth level with the same indent',
    shapeOf({ '': 'a', a: 'b', b: 'c', c: 'd', d: 'e', e: 'f i', f: 'g' }),
    ['| a', '-| b', '--| c', '---| d', '---|- e', '---|- f', '---|- g', '----- i'],
  ],
])('shows %s', (_, shape, rows) => {
  expect(draw(shape)).toEqual(rows);
});

test('an unchanged row stays the same object', () => {
  const before = threadRows(shapeOf(thread), []);
  expect(threadRows(shapeOf(thread), before)).toBe(before);
  const longer = threadRows(shapeOf({ ...thread, '': 'a e g' }), before);
  expect(longer.slice(0, -1)).toEqual(before);
  expect(longer.filter((row) => before.includes(row))).toHaveLength(before.length);
});
