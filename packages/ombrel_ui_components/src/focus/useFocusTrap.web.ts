import { useEffect, type RefObject } from 'react';

const reachable = 'button, input, textarea, select, a[href], [tabindex]:not([tabindex="-1"])';
const isStop = (element: HTMLElement) => element.tabIndex >= 0 && element.offsetParent !== null;

let lastTitle = 0;

/**
 * Names the panel after its title, its first field, or the button that opened it. Screen readers read the name when the
 * panel gets the focus.
 */
function nameByTitle(panel: HTMLElement, opener: string | null) {
  const title = panel.querySelector('h1, h2, [role=heading]');
  if (!title) {
    const field = panel.querySelector('input');
    panel.ariaLabel = field?.ariaLabel || field?.placeholder || opener;
    return;
  }
  title.id ||= `title-${++lastTitle}`;
  panel.setAttribute('aria-labelledby', title.id);
}

/** Returns the nearest remaining tab stop to a removed element, such as the row below a deleted one. */
function nextTo(gone: HTMLElement, stops: HTMLElement[]): HTMLElement | undefined {
  const index = stops.indexOf(gone);
  return stops.slice(index + 1).find(isStop) ?? stops.slice(0, index).findLast(isStop);
}

/** Traps the keyboard focus in the panel while it is in front, and restores the previous focus afterwards. */
export function useFocusTrap(panel: RefObject<unknown>, isInFront: boolean) {
  useEffect(() => {
    const element = panel.current as HTMLElement | null;
    if (!isInFront || !element) return undefined;
    const before = document.activeElement as HTMLElement | null;
    const stopsBefore = [...document.querySelectorAll<HTMLElement>(reachable)];
    const name = () =>
      nameByTitle(element, before?.ariaLabel ?? before?.closest('button')?.textContent ?? null);
    // The content of some sheets loads after their frame, and may bring a title.
    const late = new MutationObserver(name);
    if (!element.ariaLabel) {
      name();
      late.observe(element, { childList: true, subtree: true });
    }
    if (!element.contains(before)) element.focus({ preventScroll: true });

    const keepInside = (event: KeyboardEvent) => {
      // If a page that was opened from the panel covers it, leave the keyboard to that page.
      if (event.key !== 'Tab' || !element.checkVisibility()) return;
      const stops = [...element.querySelectorAll<HTMLElement>(reachable)].filter(isStop);
      const current = document.activeElement;
      const ahead = event.shiftKey ? Node.DOCUMENT_POSITION_PRECEDING : Node.DOCUMENT_POSITION_FOLLOWING;
      const goesOn = (stop: Element) => (current!.compareDocumentPosition(stop) & ahead) !== 0;
      // The focused element may no longer be a tab stop itself, such as a button that was disabled by its tap.
      if (element.contains(current) && current !== element && stops.some(goesOn)) return;
      event.preventDefault();
      stops.at(event.shiftKey ? -1 : 0)?.focus();
    };
    // In the capture phase, because text fields stop the propagation of their key events.
    document.addEventListener('keydown', keepInside, { capture: true });
    return () => {
      late.disconnect();
      document.removeEventListener('keydown', keepInside, { capture: true });
      // Don't take the focus from another element that has it now, such as a text field that the user continues to use.
      const now = document.activeElement;
      const isFree = !now || now === document.body || element.contains(now);
      if (!isFree || !before) return;
      (before.isConnected ? before : nextTo(before, stopsBefore))?.focus({ preventScroll: true });
      // If a new page already covers the previous element, it can't get the focus. Blur, so that the new page takes it.
      if (element.contains(document.activeElement)) (document.activeElement as HTMLElement).blur();
    };
  }, [panel, isInFront]);
}
