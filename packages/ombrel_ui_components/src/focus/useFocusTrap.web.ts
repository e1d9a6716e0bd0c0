import { useEffect, type RefObject } from 'react';

const focusableSelector = 'button, input, textarea, select, a[href], [tabindex]:not([tabindex="-1"])';
const isTabStop = (element: HTMLElement) => element.tabIndex >= 0 && element.offsetParent !== null;

let lastTitleNumber = 0;

/**
 * Names the panel after its title, its first field, or the button that opened it. Screen readers read the name when the
 * panel gets the focus.
 */
function labelPanel(panel: HTMLElement, opener: string | null) {
  const title = panel.querySelector('h1, h2, [role=heading]');
  if (!title) {
    const field = panel.querySelector('input');
    panel.ariaLabel = field?.ariaLabel || field?.placeholder || opener;
    return;
  }
  title.id ||= `title-${++lastTitleNumber}`;
  panel.setAttribute('aria-labelledby', title.id);
}

/** Returns the nearest remaining tab stop to a removed element, such as the row below a deleted one. */
function findNearestTabStop(removed: HTMLElement, stops: HTMLElement[]): HTMLElement | undefined {
  const index = stops.indexOf(removed);
  return stops.slice(index + 1).find(isTabStop) ?? stops.slice(0, index).findLast(isTabStop);
}

/** Traps the keyboard focus in the panel while it is in front, and restores the previous focus afterwards. */
export function useFocusTrap(panel: RefObject<unknown>, isInFront: boolean) {
  useEffect(() => {
    const element = panel.current as HTMLElement | null;
    if (!isInFront || !element) return undefined;
    const previousFocus = document.activeElement as HTMLElement | null;
    const previousTabStops = [...document.querySelectorAll<HTMLElement>(focusableSelector)];
    const updateLabel = () =>
      labelPanel(element, previousFocus?.ariaLabel ?? previousFocus?.closest('button')?.textContent ?? null);
    // The content of some sheets loads after their frame, and may contain a title.
    const contentObserver = new MutationObserver(updateLabel);
    if (!element.ariaLabel) {
      updateLabel();
      contentObserver.observe(element, { childList: true, subtree: true });
    }
    if (!element.contains(previousFocus)) element.focus({ preventScroll: true });

    const keepInside = (event: KeyboardEvent) => {
      // If a page that was opened from the panel covers it, leave the keyboard to that page.
      if (event.key !== 'Tab' || !element.checkVisibility()) return;
      const stops = [...element.querySelectorAll<HTMLElement>(focusableSelector)].filter(isTabStop);
      const current = document.activeElement;
      const direction = event.shiftKey ? Node.DOCUMENT_POSITION_PRECEDING : Node.DOCUMENT_POSITION_FOLLOWING;
      const isAhead = (stop: Element) => (current!.compareDocumentPosition(stop) & direction) !== 0;
      // The focused element may no longer be a tab stop itself, such as a button that was disabled by its tap.
      if (element.contains(current) && current !== element && stops.some(isAhead)) return;
      event.preventDefault();
      stops.at(event.shiftKey ? -1 : 0)?.focus();
    };
    // In the capture phase, because text fields stop the propagation of their key events.
    document.addEventListener('keydown', keepInside, { capture: true });
    return () => {
      contentObserver.disconnect();
      document.removeEventListener('keydown', keepInside, { capture: true });
      // Don't take the focus from another element that has it now, such as a text field that the user continues to use.
      const focused = document.activeElement;
      const isFree = !focused || focused === document.body || element.contains(focused);
      if (!isFree || !previousFocus) return;
      (previousFocus.isConnected
        ? previousFocus
        : findNearestTabStop(previousFocus, previousTabStops)
      )?.focus({ preventScroll: true });
      // If a new page already covers the previous element, it can't get the focus. Blur, so that the new page takes it.
      if (element.contains(document.activeElement)) (document.activeElement as HTMLElement).blur();
    };
  }, [panel, isInFront]);
}
