import { keepEqual } from '../../../core/equality';
import type { Id, PaginatedList } from '../../../core/paging';

/** One row of a thread: a comment, or what stands for replies that aren't shown. */
export interface ThreadRow {
  /** Tells it apart from all other rows. */
  readonly id: string;
  readonly commentId: Id;
  /** How far it is moved in, from 0. */
  readonly level: number;
  /** The levels whose line leads on below this row. */
  readonly lines: readonly number[];
  readonly isPinned: boolean;
  readonly hasReplies: boolean;
  /** Set when the row stands for so many replies to the comment, in place of the comment itself. */
  readonly hidden?: { readonly count: number; readonly isLoading: boolean };
}

export interface ThreadShape {
  readonly pinned: readonly Id[];
  /** In the order shown; those to "" are the comments on the post itself. */
  readonly repliesOf: (id: Id) => PaginatedList<Id>;
  /** How many replies there are at any depth. */
  readonly countReplies: (id: Id) => number;
  readonly isFolded: (id: Id) => boolean;
  readonly isLoading: (id: Id) => boolean;
}

/** Replies below the fifth level stay there, or a phone would have no room for their texts. */
const deepestLevel = 4;

/** Lays a thread out as one flat list. What looks as before is the same object, so that it isn't drawn again. */
export function threadRows(thread: ThreadShape, before: readonly ThreadRow[]): readonly ThreadRow[] {
  const { pinned, repliesOf, countReplies, isFolded, isLoading } = thread;
  const rows: Omit<ThreadRow, 'lines'>[] = [];

  const add = (id: Id, level: number) => {
    const replies = repliesOf(id);
    // A pinned reply stands on top instead.
    const shown = isFolded(id) ? [] : replies.items.filter((reply) => !pinned.includes(reply));
    rows.push({
      id,
      commentId: id,
      level,
      isPinned: pinned.includes(id),
      hasReplies: shown.length > 0,
    });
    const below = Math.min(level + 1, deepestLevel);
    for (const reply of shown) add(reply, below);
    const count = isFolded(id)
      ? countReplies(id)
      : countReplies(id) - replies.items.reduce((sum, reply) => sum + 1 + countReplies(reply), 0);
    if (!isFolded(id) && !replies.pageInfo.hasNextPage) return;
    rows.push({
      id: `replies to ${id}`,
      commentId: id,
      level: below,
      isPinned: false,
      hasReplies: false,
      hidden: { count: Math.max(1, count), isLoading: isLoading(id) },
    });
  };
  for (const id of new Set([...pinned, ...repliesOf('').items])) add(id, 0);

  return keepEqual(before, withLines(rows));
}

/** From the last row up: a line leads from a comment down to the last of its replies. */
function withLines(rows: readonly Omit<ThreadRow, 'lines'>[]): ThreadRow[] {
  let lines: readonly number[] = [];
  return rows
    .toReversed()
    .map((row) => {
      const drawn = { ...row, lines };
      lines = lines.filter((line) => line < row.level - 1);
      if (row.level > 0) lines = [...lines, row.level - 1];
      return drawn;
    })
    .reverse();
}
