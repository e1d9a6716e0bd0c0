import { useEffect, type RefObject } from 'react';

const reachable = 'button, input, textarea, select, a[href], [tabindex]:not([tabindex="-1"])';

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

/** Keeps the keyboard's focus in the panel in front, and gives it back when that one goes. */
export function useFocusInside(panel: RefObject<unknown>, isInFront: boolean) {
  useEffect(() => {
    const element = panel.current as HTMLElement | null;
    if (!isInFront || !element) return undefined;
    const before = document.activeElement as HTMLElement | null;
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
      const stops = [...element.querySelectorAll<HTMLElement>(reachable)].filter(
        (stop) => stop.tabIndex >= 0 && stop.offsetParent,
      );
      const [first, last] = event.shiftKey ? [stops.at(-1), stops[0]] : [stops[0], stops.at(-1)];
      const current = document.activeElement;
      if (element.contains(current) && current !== last && current !== element) return;
      event.preventDefault();
      first?.focus();
    };
    document.addEventListener('keydown', keepInside);
    return () => {
      late.disconnect();
      document.removeEventListener('keydown', keepInside);
      // Unless something else has taken it meanwhile, as a field does in which one goes on writing.
      const now = document.activeElement;
      const isFree = !now || now === document.body || element.contains(now);
      if (isFree && before?.isConnected) before.focus({ preventScroll: true });
    };
  }, [panel, isInFront]);
}
