/** Which rows of a long list are drawn, and how much room the others take above and below them. */
export interface DrawnRows {
  readonly from: number;
  readonly to: number;
  readonly above: number;
  readonly below: number;
}

type Rows = readonly { readonly key: string }[];

/** What a row is thought to be high until it has been drawn. */
const usualHeight = 56;

/** Remembers how high rows are and tells which ones are to be drawn. Distances are those from the end of the list. */
export class RowWindow {
  readonly #heights = new Map<string, number>();

  measured(key: string, height: number) {
    this.#heights.set(key, height);
  }

  /** The row that stands so far from the end. */
  keyAt(rows: Rows, distance: number): string | undefined {
    let end = 0;
    return rows.findLast(({ key }) => (end += this.#heightOf(key)) > distance)?.key;
  }

  /** The rows from so many points below one of them to so many above it. Without one it begins at the end. */
  around(rows: Rows, key: string | undefined, under: number, over: number): DrawnRows {
    const middle = key === undefined ? -1 : rows.findLastIndex((row) => row.key === key);
    let to = middle < 0 ? rows.length : middle + 1;
    for (let room = under; to < rows.length && room > 0; to++) room -= this.#heightOf(rows[to]!.key);
    let from = middle < 0 ? rows.length : middle + 1;
    for (let room = over; from > 0 && room > 0; from--) room -= this.#heightOf(rows[from - 1]!.key);
    return { from, to, above: this.#sum(rows, 0, from), below: this.#sum(rows, to, rows.length) };
  }

  #sum(rows: Rows, from: number, to: number): number {
    let sum = 0;
    for (let i = from; i < to; i++) sum += this.#heightOf(rows[i]!.key);
    return sum;
  }

  #heightOf = (key: string) => this.#heights.get(key) ?? usualHeight;
}
