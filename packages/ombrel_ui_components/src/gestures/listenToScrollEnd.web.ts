import type { listenToScrollEnd as OnPhones } from './listenToScrollEnd';

/** Not every browser tells. */
export const listenToScrollEnd: typeof OnPhones = (view, onEnd) => {
  if (!('onscrollend' in window)) return false;
  const element = view.getScrollableNode() as unknown as HTMLElement;
  // Below other pages it has no size, and seems to stand at the very top.
  element.addEventListener('scrollend', () => element.offsetHeight > 0 && onEnd(element.scrollTop));
  return true;
};
