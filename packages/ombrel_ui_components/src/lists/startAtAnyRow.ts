import { RecyclerViewManager } from '@shopify/flash-list/dist/recyclerview/RecyclerViewManager';

interface Manager {
  readonly layoutManager?: { recomputeLayouts(from: number, to: number): void; getLayoutCount(): number };
  applyInitialScrollAdjustment(this: Manager): void;
}

/**
 * A list that begins at a later row is laid out anew up to that row only by FlashList 2.3. Those behind it stay where they
 * were thought before, over the others, and a browser stops at one of them instead.
 */
export function startAtAnyRow() {
  const manager = RecyclerViewManager.prototype as unknown as Manager;
  const { applyInitialScrollAdjustment } = manager;
  manager.applyInitialScrollAdjustment = function adjust() {
    applyInitialScrollAdjustment.call(this);
    const rows = this.layoutManager;
    if (rows && rows.getLayoutCount() > 0) rows.recomputeLayouts(0, rows.getLayoutCount() - 1);
  };
}
