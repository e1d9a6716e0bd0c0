type Rows = readonly { readonly key: string }[];

/** The drawn part of a list by its first and last row. Without a last one it goes to the end. */
export interface Span {
  readonly first: string;
  readonly last: string | undefined;
}

/** The same by number, up to but without `to`. */
interface Drawn {
  readonly from: number;
  readonly to: number;
}

/** What a row is thought to be high until it has been drawn. */
const usualHeight = 56;
/** Drawing more rows at once would hold up a slow phone. */
const atOnce = 3;
/** Rows are drawn so many points before they come into sight. */
const ahead = 800;

/** Remembers how high rows are and tells which ones are to be drawn. Distances are those from the end of the list. */
export class RowWindow {
  readonly #heights = new Map<string, number>();

  measured(key: string, height: number) {
    this.#heights.set(key, height);
  }

  /** Where the span lies now, and how much room the rows above and below it take. */
  locate(rows: Rows, span: Span | undefined, view: number) {
    const last =
      span?.last === undefined ? rows.length - 1 : rows.findLastIndex(({ key }) => key === span.last);
    const to = (last < 0 ? rows.length - 1 : last) + 1;
    const first = span ? rows.findLastIndex(({ key }) => key === span.first) : -1;
    const from = first < 0 ? this.#up(rows, to, view) : first;
    let below = 0;
    for (let i = to; i < rows.length; i++) below += this.#heightOf(rows[i]!);
    // What lies above can be wrong: it moves nothing in sight.
    return { from, to, below, above: from * usualHeight };
  }

  /** The next part to draw on the way to all rows in and near the view; the same one when it is there. */
  towards(rows: Rows, { from, to }: Drawn, distance: number, view: number): Drawn {
    const bottom = Math.min(rows.length, this.#up(rows, rows.length, distance) + 1);
    const top = this.#up(rows, bottom, view);
    // Far from everything that is drawn it begins anew.
    if (to <= top || from >= bottom) return { from: Math.max(top, bottom - atOnce), to: bottom };
    const first = this.#up(rows, top, ahead);
    const last = this.#down(rows, bottom, ahead);
    const downwards = { from: Math.max(from, first), to: Math.min(last, to + atOnce) };
    const upwards = { from: Math.max(first, from - atOnce), to: Math.min(to, last) };
    if (to < bottom) return downwards;
    if (from > top) return upwards;
    // A few at a time also when there is no hurry: each time costs something of its own.
    const isDue = (missing: number, isEdge: boolean) => missing >= atOnce || (isEdge && missing > 0);
    if (isDue(last - to, last === rows.length)) return downwards;
    if (isDue(from - first, first === 0)) return upwards;
    const tooMany = Math.max(first - from, to - last);
    return tooMany < 4 * atOnce ? { from, to } : { from: Math.max(from, first), to: Math.min(to, last) };
  }

  /** The row that begins at least so far above this one, or the first. */
  #up(rows: Rows, start: number, room: number): number {
    let row = start;
    for (let left = room; row > 0 && left > 0; left -= this.#heightOf(rows[row]!)) row--;
    return row;
  }

  #down(rows: Rows, start: number, room: number): number {
    let row = start;
    for (let left = room; row < rows.length && left > 0; row++) left -= this.#heightOf(rows[row]!);
    return row;
  }

  #heightOf = ({ key }: { readonly key: string }) => this.#heights.get(key) ?? usualHeight;
}
