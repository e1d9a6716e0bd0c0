type Rows = readonly { readonly key: string }[];

/** The rendered part of a list, by the keys of its first and last row. Without `last`, it goes to the end. */
export interface Span {
  readonly first: string;
  readonly last: string | undefined;
}

/** The same by index. `to` is exclusive. */
interface Drawn {
  readonly from: number;
  readonly to: number;
}

/** The assumed height of a row until it has been rendered and measured. */
const usualHeight = 56;
/** Rendering more rows at once would block a slow phone. */
const rowsPerRender = 3;
/** Rows are rendered this many points before they come into view. */
const renderAheadDistance = 800;

/** Stores the heights of rows and decides which ones to render. Distances are measured from the end of the list. */
export class RowWindow {
  readonly #heights = new Map<string, number>();

  measured(key: string, height: number) {
    this.#heights.set(key, height);
  }

  /** Returns the current indexes of a span, and the height of all rows above and below it. */
  toIndexes(rows: Rows, span: Span | undefined, view: number) {
    const last =
      span?.last === undefined ? rows.length - 1 : rows.findLastIndex(({ key }) => key === span.last);
    const to = (last < 0 ? rows.length - 1 : last) + 1;
    const first = span ? rows.findLastIndex(({ key }) => key === span.first) : -1;
    const from = first < 0 ? this.#up(rows, to, view) : first;
    let below = 0;
    for (let i = to; i < rows.length; i++) below += this.#heightOf(rows[i]!);
    // An estimate is enough for the height above: it moves no visible row.
    return { from, to, below, above: from * usualHeight };
  }

  /** Returns the next part to render, or the same one once all rows in and near the view are covered. */
  nextRange(rows: Rows, { from, to }: Drawn, distance: number, view: number): Drawn {
    const bottom = Math.min(rows.length, this.#up(rows, rows.length, distance) + 1);
    const top = this.#up(rows, bottom, view);
    // Start over if the view is outside the rendered part.
    if (to <= top || from >= bottom) return { from: Math.max(top, bottom - rowsPerRender), to: bottom };
    const first = this.#up(rows, top, renderAheadDistance);
    const last = this.#down(rows, bottom, renderAheadDistance);
    const downwards = { from: Math.max(from, first), to: Math.min(last, to + rowsPerRender) };
    const upwards = { from: Math.max(first, from - rowsPerRender), to: Math.min(to, last) };
    if (to < bottom) return downwards;
    if (from > top) return upwards;
    // Outside the view, wait until several rows are missing, as each render has a fixed cost.
    const isDue = (missing: number, isEdge: boolean) => missing >= rowsPerRender || (isEdge && missing > 0);
    if (isDue(last - to, last === rows.length)) return downwards;
    if (isDue(from - first, first === 0)) return upwards;
    const tooMany = Math.max(first - from, to - last);
    return tooMany < 4 * rowsPerRender
      ? { from, to }
      : { from: Math.max(from, first), to: Math.min(to, last) };
  }

  /** The index of the row that starts at least `room` points above this one, or 0. */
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
