import type { listenToScrollEnd as OnPhones } from './listenToScrollEnd';

/** Not every browser supports `scrollend`. */
export const listenToScrollEnd: typeof OnPhones = (view, onEnd) => {
  if (!('onscrollend' in window)) return false;
  const element = view.getScrollableNode() as unknown as HTMLElement;
  // While another page covers the element, it has no size and its offset reads as 0.
  element.addEventListener('scrollend', () => element.offsetHeight > 0 && onEnd(element.scrollTop));
  return true;
};
