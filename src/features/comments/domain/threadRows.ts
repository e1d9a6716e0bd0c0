import { reuseUnchangedItems } from '../../../core/equality';
import type { Id, PaginatedList } from '../../../core/paging';

/** A row of a thread: a comment, or a button for hidden replies. */
export interface ThreadRow {
  /** Unique in the list, unlike `commentId`: hidden replies have a row of their own. */
  readonly id: string;
  readonly commentId: Id;
  /** The indent, from 0. */
  readonly level: number;
  /** The levels whose connecting line continues below this row. */
  readonly lines: readonly number[];
  readonly isPinned: boolean;
  readonly hasReplies: boolean;
  /** Set if the row is a button for this many hidden replies to the comment. */
  readonly hiddenReplies?: { readonly count: number; readonly isLoading: boolean };
}

export interface ThreadShape {
  readonly pinned: readonly Id[];
  /** In display order. The replies to "" are the top-level comments. */
  readonly repliesOf: (id: Id) => PaginatedList<Id>;
  /** Includes replies to replies. */
  readonly countReplies: (id: Id) => number;
  readonly isFolded: (id: Id) => boolean;
  readonly isLoading: (id: Id) => boolean;
}

/** Deeper replies aren't indented any further: a phone would have no room for their text. */
const maxLevel = 4;

/** Flattens a thread into rows. Unchanged rows stay the same objects, so that they don't re-render. */
export function buildThreadRows(
  thread: ThreadShape,
  previousRows: readonly ThreadRow[],
): readonly ThreadRow[] {
  const { pinned, repliesOf, countReplies, isFolded, isLoading } = thread;
  const rows: Omit<ThreadRow, 'lines'>[] = [];

  const addRows = (id: Id, level: number) => {
    const replies = repliesOf(id);
    // Pinned replies are shown at the top instead.
    const visibleReplies = isFolded(id) ? [] : replies.items.filter((reply) => !pinned.includes(reply));
    rows.push({
      id,
      commentId: id,
      level,
      isPinned: pinned.includes(id),
      hasReplies: visibleReplies.length > 0,
    });
    const replyLevel = Math.min(level + 1, maxLevel);
    for (const reply of visibleReplies) addRows(reply, replyLevel);
    const count = isFolded(id)
      ? countReplies(id)
      : countReplies(id) - replies.items.reduce((sum, reply) => sum + 1 + countReplies(reply), 0);
    if (!isFolded(id) && !replies.pageInfo.hasNextPage) return;
    rows.push({
      id: `replies to ${id}`,
      commentId: id,
      level: replyLevel,
      isPinned: false,
      hasReplies: false,
      hiddenReplies: { count: Math.max(1, count), isLoading: isLoading(id) },
    });
  };
  for (const id of new Set([...pinned, ...repliesOf('').items])) addRows(id, 0);

  return reuseUnchangedItems(previousRows, withLines(rows));
}

/** Adds the connecting lines, from the last row up. Each runs from a comment to its last reply. */
function withLines(rows: readonly Omit<ThreadRow, 'lines'>[]): ThreadRow[] {
  let lines: readonly number[] = [];
  return rows
    .toReversed()
    .map((row) => {
      const rowWithLines = { ...row, lines };
      lines = lines.filter((line) => line < row.level - 1);
      if (row.level > 0) lines = [...lines, row.level - 1];
      return rowWithLines;
    })
    .reverse();
}
