type Rows = readonly { readonly key: string }[];

/** The rendered part of a list, by the keys of its first and last row. Without `last`, it goes to the end. */
export interface RowSpan {
  readonly first: string;
  readonly last: string | undefined;
}

/** The rendered part of a list, by index. `to` is exclusive. */
interface RowRange {
  readonly from: number;
  readonly to: number;
}

/** The assumed height of a row until it has been rendered and measured. */
const defaultRowHeight = 56;
/** Rendering more rows at once would block a slow phone. */
const rowsPerRender = 3;
/** Rows are rendered this many points before they come into view. */
const renderAheadDistance = 800;

/** Stores the heights of rows and decides which ones to render. Distances are measured from the end of the list. */
export class RowWindow {
  readonly #heights = new Map<string, number>();

  setHeight(key: string, height: number) {
    this.#heights.set(key, height);
  }

  /** Returns the current indexes of a span, and the height of all rows above and below it. */
  toIndexes(rows: Rows, span: RowSpan | undefined, viewHeight: number) {
    const last =
      span?.last === undefined ? rows.length - 1 : rows.findLastIndex(({ key }) => key === span.last);
    const to = (last < 0 ? rows.length - 1 : last) + 1;
    const first = span ? rows.findLastIndex(({ key }) => key === span.first) : -1;
    const from = first < 0 ? this.#findRowAbove(rows, to, viewHeight) : first;
    let below = 0;
    for (let i = to; i < rows.length; i++) below += this.#heightOf(rows[i]!);
    // An estimate is enough for the height above: it moves no visible row.
    return { from, to, below, above: from * defaultRowHeight };
  }

  /** Returns the next part to render, or the same one once all rows in and near the view are covered. */
  nextRange(rows: Rows, { from, to }: RowRange, distance: number, viewHeight: number): RowRange {
    const visibleEnd = Math.min(rows.length, this.#findRowAbove(rows, rows.length, distance) + 1);
    const firstVisible = this.#findRowAbove(rows, visibleEnd, viewHeight);
    // Start over if the view is outside the rendered part.
    if (to <= firstVisible || from >= visibleEnd)
      return { from: Math.max(firstVisible, visibleEnd - rowsPerRender), to: visibleEnd };
    const firstNeeded = this.#findRowAbove(rows, firstVisible, renderAheadDistance);
    const neededEnd = this.#findRowBelow(rows, visibleEnd, renderAheadDistance);
    const extendedDown = { from: Math.max(from, firstNeeded), to: Math.min(neededEnd, to + rowsPerRender) };
    const extendedUp = { from: Math.max(firstNeeded, from - rowsPerRender), to: Math.min(to, neededEnd) };
    if (to < visibleEnd) return extendedDown;
    if (from > firstVisible) return extendedUp;
    // Outside the view, wait until several rows are missing, as each render has a fixed cost.
    const isWorthRendering = (missing: number, isEdge: boolean) =>
      missing >= rowsPerRender || (isEdge && missing > 0);
    if (isWorthRendering(neededEnd - to, neededEnd === rows.length)) return extendedDown;
    if (isWorthRendering(from - firstNeeded, firstNeeded === 0)) return extendedUp;
    const surplusRows = Math.max(firstNeeded - from, to - neededEnd);
    return surplusRows < 4 * rowsPerRender
      ? { from, to }
      : { from: Math.max(from, firstNeeded), to: Math.min(to, neededEnd) };
  }

  /** Returns the index of the row that starts at least `distance` points above the row `start`, or 0. */
  #findRowAbove(rows: Rows, start: number, distance: number): number {
    let row = start;
    for (let remaining = distance; row > 0 && remaining > 0; remaining -= this.#heightOf(rows[row]!)) row--;
    return row;
  }

  #findRowBelow(rows: Rows, start: number, distance: number): number {
    let row = start;
    for (let remaining = distance; row < rows.length && remaining > 0; row++)
      remaining -= this.#heightOf(rows[row]!);
    return row;
  }

  #heightOf = ({ key }: { readonly key: string }) => this.#heights.get(key) ?? defaultRowHeight;
}
