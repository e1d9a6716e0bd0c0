import { useEffect, type RefObject } from 'react';

const reachable = 'button, input, textarea, select, a[href], [tabindex]:not([tabindex="-1"])';
const isStop = (element: HTMLElement) => element.tabIndex >= 0 && element.offsetParent !== null;

let lastTitle = 0;

/** Screen readers say the name of what gets the focus: its title, what its first field is for, or what opened it. */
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

/** What of all this was next to it and is still there: the row that stood below one that was deleted. */
function nextTo(gone: HTMLElement, stops: HTMLElement[]): HTMLElement | undefined {
  const place = stops.indexOf(gone);
  return stops.slice(place + 1).find(isStop) ?? stops.slice(0, place).findLast(isStop);
}

/** Keeps the keyboard's focus in the panel in front, and gives it back when that one goes. */
export function useFocusInside(panel: RefObject<unknown>, isInFront: boolean) {
  useEffect(() => {
    const element = panel.current as HTMLElement | null;
    if (!isInFront || !element) return undefined;
    const before = document.activeElement as HTMLElement | null;
    const stopsBefore = [...document.querySelectorAll<HTMLElement>(reachable)];
    const name = () =>
      nameByTitle(element, before?.ariaLabel ?? before?.closest('button')?.textContent ?? null);
    // The code of some sheets comes after their frame, and with it a better name.
    const late = new MutationObserver(name);
    if (!element.ariaLabel) {
      name();
      late.observe(element, { childList: true, subtree: true });
    }
    if (!element.contains(before)) element.focus({ preventScroll: true });

    const keepInside = (event: KeyboardEvent) => {
      // A page that was opened from the panel lies over it, and has the keyboard to itself.
      if (event.key !== 'Tab' || !element.checkVisibility()) return;
      const stops = [...element.querySelectorAll<HTMLElement>(reachable)].filter(isStop);
      const current = document.activeElement;
      const ahead = event.shiftKey ? Node.DOCUMENT_POSITION_PRECEDING : Node.DOCUMENT_POSITION_FOLLOWING;
      const goesOn = (stop: Element) => (current!.compareDocumentPosition(stop) & ahead) !== 0;
      // What has the focus may be no stop any more, as a button that has done its work.
      if (element.contains(current) && current !== element && stops.some(goesOn)) return;
      event.preventDefault();
      stops.at(event.shiftKey ? -1 : 0)?.focus();
    };
    // On its way down: text fields keep their keys to themselves.
    document.addEventListener('keydown', keepInside, { capture: true });
    return () => {
      late.disconnect();
      document.removeEventListener('keydown', keepInside, { capture: true });
      // Unless something else has taken it meanwhile, as a field does in which one goes on writing.
      const now = document.activeElement;
      const isFree = !now || now === document.body || element.contains(now);
      if (!isFree || !before) return;
      (before.isConnected ? before : nextTo(before, stopsBefore))?.focus({ preventScroll: true });
      // What opened it may be covered already: the page that came instead takes a focus that nothing has.
      if (element.contains(document.activeElement)) (document.activeElement as HTMLElement).blur();
    };
  }, [panel, isInFront]);
}
