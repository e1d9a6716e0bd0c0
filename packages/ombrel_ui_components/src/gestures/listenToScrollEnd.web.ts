import type { listenToScrollEnd as OnPhones } from './listenToScrollEnd';

/** Not every browser tells. */
export const listenToScrollEnd: typeof OnPhones = (view, onEnd) => {
  if (!('onscrollend' in window)) return false;
  const element = view.getScrollableNode() as unknown as HTMLElement;
  element.addEventListener('scrollend', onEnd);
  return true;
};
