import { useEffect, useRef, type RefObject } from 'react';
import { useIsInFront } from 'ombrel_ui_components/src/visibility/useIsInFront';

/** Until something had the focus, the browser itself tells what page it shows, and the keyboard begins at the top. */
let isStart = true;
let appName = '';

const isDrawn = (element?: Element | null) => !!element && element.getClientRects().length > 0;

/** Whether it was on something that went, as a page does that another one covers. */
const isFocusLost = () =>
  !isStart && (document.activeElement === document.body || !isDrawn(document.activeElement));

/**
 * Tells which page came to the front: by the name of the browser's tab, and by the focus, which is lost with the page that
 * it was on. It goes to where it was when the page was left, or to the page as a whole.
 */
export function usePageHeard(page: RefObject<unknown>) {
  const isInFront = useIsInFront();
  const last = useRef<HTMLElement>(undefined);
  useEffect(() => {
    const frame = page.current as HTMLElement | null;
    if (!isInFront || !frame) return undefined;
    appName ||= document.title;
    const remember = ({ target }: FocusEvent) => {
      isStart = false;
      last.current = target as HTMLElement;
    };
    frame.addEventListener('focusin', remember);
    // A page within this one may have led it already, and knows less of where it was.
    if (isFocusLost() || frame.contains(document.activeElement)) last.current?.focus({ preventScroll: true });

    const lead = (name = '') => {
      clearTimeout(waited);
      if (!isFocusLost()) return;
      Object.assign(frame, { tabIndex: -1, role: 'group', ariaLabel: name }).style.outline = 'none';
      frame.focus({ preventScroll: true });
    };
    const tell = () => {
      const name = [...frame.querySelectorAll('h1')].find(isDrawn)?.textContent;
      if (!name) return;
      late.disconnect();
      document.title = name === appName ? name : `${name} · ${appName}`;
      lead(name);
    };
    // Some pages have no heading.
    const waited = setTimeout(lead, 1000);
    // What a page is called may have to be loaded first.
    const late = new MutationObserver(tell);
    late.observe(frame, { childList: true, subtree: true });
    // Only now, as the page around this one may know where the focus was.
    queueMicrotask(tell);
    return () => {
      clearTimeout(waited);
      late.disconnect();
      frame.removeEventListener('focusin', remember);
    };
  }, [isInFront, page]);
}
