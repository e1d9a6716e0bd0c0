import { RVLinearLayoutManagerImpl } from '@shopify/flash-list/dist/recyclerview/layout-managers/LinearLayoutManager';

/**
 * FlashList 2.3 moves at most 250 rows at once when their heights turn out other than thought. Until it comes to the
 * rest, a fast scroll to that border finds hundreds of rows between the upper and the lower edge of the view, and a
 * phone stands still for seconds while it draws them. So count from the first row by the heights.
 * Remove when its test passes without.
 */
export function drawOnlyWhatShows() {
  const manager = RVLinearLayoutManagerImpl.prototype as unknown as Layouts;
  if (manager.getVisibleLayouts !== getVisibleLayouts) {
    found = manager.getVisibleLayouts;
    manager.getVisibleLayouts = getVisibleLayouts;
  }
}

interface Rows {
  readonly startIndex: number;
  readonly endIndex: number;
}

interface Layouts {
  readonly horizontal?: boolean;
  readonly layouts: readonly { readonly y: number; readonly height: number }[];
  getVisibleLayouts(this: Layouts, from: number, to: number): Rows;
}

let found: Layouts['getVisibleLayouts'];

function getVisibleLayouts(this: Layouts, from: number, to: number): Rows {
  const rows = found.call(this, from, to);
  if (this.horizontal || rows.endIndex <= rows.startIndex) return rows;
  let last = rows.startIndex;
  let bottom = this.layouts[last]!.y + this.layouts[last]!.height;
  while (last < rows.endIndex && bottom <= to) bottom += this.layouts[++last]!.height;
  const Range = rows.constructor as new (start: number, end: number) => Rows;
  return last === rows.endIndex ? rows : new Range(rows.startIndex, last);
}
