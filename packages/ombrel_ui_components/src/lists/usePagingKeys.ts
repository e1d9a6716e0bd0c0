import { useEffect, type RefObject } from 'react';
import { Platform } from 'react-native';
import { useIsPageFocused } from '../visibility/useIsPageFocused';

const steps: Record<string, 1 | -1> = { ArrowDown: 1, PageDown: 1, ' ': 1, ArrowUp: -1, PageUp: -1 };

/**
 * Moves a list with one item per screen by keyboard while nothing has the focus. Browsers do this only after a click in
 * the list. Doesn't move the focus, so Tab and screen readers continue where they were.
 */
export function usePagingKeys(list: RefObject<{ getScrollableNode(): unknown } | null>) {
  const isInFront = useIsPageFocused();
  useEffect(() => {
    if (Platform.OS !== 'web' || !isInFront) return undefined;
    const onKeyDown = (event: KeyboardEvent) => {
      const { key, altKey, ctrlKey, metaKey, shiftKey } = event;
      const step = steps[key];
      const pages = list.current?.getScrollableNode() as HTMLElement | undefined;
      if (!step || !pages || altKey || ctrlKey || metaKey || shiftKey || event.defaultPrevented) return;
      // The focused element is the document's body or the whole page, not a control or an overlay.
      if (!document.activeElement?.contains(pages)) return;
      event.preventDefault();
      pages.scrollBy({ top: step * pages.clientHeight, behavior: 'smooth' });
    };
    window.addEventListener('keydown', onKeyDown);
    return () => window.removeEventListener('keydown', onKeyDown);
  }, [list, isInFront]);
}
