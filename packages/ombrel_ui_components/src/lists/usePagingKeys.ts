import { useEffect, type RefObject } from 'react';
import { Platform } from 'react-native';
import { usePrefersReducedMotion } from '../motion/usePrefersReducedMotion';
import { useIsPageFocused } from '../visibility/useIsPageFocused';

const steps: Record<string, 1 | -1> = { ArrowDown: 1, PageDown: 1, ' ': 1, ArrowUp: -1, PageUp: -1 };

/**
 * Moves a list with one item per screen by keyboard while nothing has the focus. Browsers do this only after a click in
 * the list. Doesn't move the focus, so Tab and screen readers continue where they were.
 */
export function usePagingKeys(list: RefObject<{ getScrollableNode(): unknown } | null>) {
  const isInFront = useIsPageFocused();
  const prefersReducedMotion = usePrefersReducedMotion();
  useEffect(() => {
    if (Platform.OS !== 'web' || !isInFront) return undefined;
    const scrollOneItem = (event: KeyboardEvent) => {
      const { key, altKey, ctrlKey, metaKey, shiftKey } = event;
      const step = steps[key];
      const scroller = list.current?.getScrollableNode() as HTMLElement | undefined;
      if (!step || !scroller || altKey || ctrlKey || metaKey || shiftKey || event.defaultPrevented) return;
      // A control or an overlay has the focus, not the document's body or the whole page.
      const focused = document.activeElement;
      if (!focused?.contains(scroller) && !isScrolledAway(focused, scroller)) return;
      event.preventDefault();
      const behavior = prefersReducedMotion ? 'instant' : 'smooth';
      scroller.scrollBy({ top: step * scroller.clientHeight, behavior });
    };
    window.addEventListener('keydown', scrollOneItem);
    return () => window.removeEventListener('keydown', scrollOneItem);
  }, [list, isInFront, prefersReducedMotion]);
}

/** True for an element of another item, such as a long text that was read to its end. It would scroll unseen. */
function isScrolledAway(element: Element | null, scroller: HTMLElement) {
  if (!element || !scroller.contains(element)) return false;
  const [box, view] = [element.getBoundingClientRect(), scroller.getBoundingClientRect()];
  return box.bottom <= view.top || box.top >= view.bottom;
}
