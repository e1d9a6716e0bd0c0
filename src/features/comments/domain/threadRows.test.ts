import { expect, test } from 'vitest';
import { listOf, type Id } from '../../../core/paging';
import { buildThreadRows, type ThreadShape } from './threadRows';

/** The replies to each comment, and to the post (""). "..." at the end: there are more, not loaded yet. */
type Thread = Record<Id, string>;

function createShape(thread: Thread, overrides: Partial<ThreadShape> = {}): ThreadShape {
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
    ...overrides,
  };
}

/** Draws the rows as text. "|" is a connecting line that continues below the row. */
const drawRows = (shape: ThreadShape) =>
  buildThreadRows(shape, []).map(({ commentId, level, lines, hiddenReplies }) => {
    const bars = Array.from({ length: level + 1 }, (_, i) => (lines.includes(i) ? '|' : '-')).join('');
    return `${bars} ${hiddenReplies ? `${hiddenReplies.count} more of ${commentId}` : commentId}`;
  });

const thread = { '': 'a e', a: 'b d', b: 'c', e: 'f ...' };

test.each<[string, ThreadShape, string[]]>([
  [
    'replies below their parent',
    createShape(thread),
    ['| a', '|| b', '|-- c', '-- d', '| e', '|- f', '-- 7 more of e'],
  ],
  [
    'folded replies as a number',
    createShape(thread, { isFolded: (id) => id === 'a' }),
    ['| a', '-- 3 more of a', '| e', '|- f', '-- 7 more of e'],
  ],
  [
    'a pinned reply only at the top',
    createShape(thread, { pinned: ['b'] }),
    ['| b', '-- c', '| a', '-- d', '| e', '|- f', '-- 7 more of e'],
  ],
  [
    'replies below the fifth level with the same indent',
    createShape({ '': 'a', a: 'b', b: 'c', c: 'd', d: 'e', e: 'f i', f: 'g' }),
    ['| a', '-| b', '--| c', '---| d', '---|- e', '---|- f', '---|- g', '----- i'],
  ],
])('shows %s', (_, shape, rows) => {
  expect(drawRows(shape)).toEqual(rows);
});

test('an unchanged row stays the same object', () => {
  const rows = buildThreadRows(createShape(thread), []);
  expect(buildThreadRows(createShape(thread), rows)).toBe(rows);
  const longerRows = buildThreadRows(createShape({ ...thread, '': 'a e g' }), rows);
  expect(longerRows.slice(0, -1)).toEqual(rows);
  expect(longerRows.filter((row) => rows.includes(row))).toHaveLength(rows.length);
});
