import { RecyclerViewManager } from '@shopify/flash-list/dist/recyclerview/RecyclerViewManager';

/**
 * In browsers a page has no size while another one covers it. FlashList 2.3 takes that for the size of its rows, and
 * whoever comes back finds the list at its top. So what is measured meanwhile doesn't count.
 */
export function keepRowsWhileHidden() {
  const manager = RecyclerViewManager.prototype;
  const { updateLayoutParams, modifyChildrenLayout } = manager;
  manager.updateLayoutParams = function update(view, firstRowAt) {
    if (view.width > 0 || !this.hasLayout()) updateLayoutParams.call(this, view, firstRowAt);
  };
  manager.modifyChildrenLayout = function modify(rows, count) {
    const isHidden = rows.length > 0 && rows.every(({ dimensions }) => dimensions.width === 0);
    const wantsMore = modifyChildrenLayout.call(this, isHidden ? [] : rows, count);
    // Else a list that is covered before its rows were measured is drawn again and again in vain.
    return wantsMore && !isHidden;
  };
}
