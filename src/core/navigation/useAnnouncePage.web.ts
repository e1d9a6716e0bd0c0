import { useEffect, useRef, type RefObject } from 'react';
import { isTouchDevice } from 'ombrel_ui_components/src/gestures/isTouchDevice';
import { useIsPageFocused } from 'ombrel_ui_components/src/visibility/useIsPageFocused';

/** True until an element gets the focus. Until then, the browser announces the page, and Tab starts at the top. */
let isStart = true;
let appName = '';

/** Returns false for elements on covered pages, which aren't rendered, and on inactive tabs, which are inert. */
const isThere = (element: Element) => element.getClientRects().length > 0 && !element.closest('[inert]');

const isFocusLost = () => {
  const { activeElement, body } = document;
  return !isStart && (!activeElement || activeElement === body || !isThere(activeElement));
};

/** On phones, the keyboard would cover half of the page. */
const bringsKeyboard = (element: Element) => isTouchDevice && element.matches('input, textarea');

/** Focuses the whole page, so that screen readers announce its name and Tab starts at its top, before the heading. */
function focusWhole(frame: HTMLElement, name: string) {
  Object.assign(frame, { tabIndex: -1, role: 'group', ariaLabel: name }).style.outline = 'none';
  frame.focus({ preventScroll: true });
  // Otherwise a click anywhere in the page would focus it again, and the arrow keys would no longer scroll its list.
  frame.addEventListener('pointerdown', () => frame.blur(), { once: true });
  const forget = () => ['tabindex', 'role', 'aria-label'].forEach((key) => frame.removeAttribute(key));
  frame.addEventListener('blur', forget, { once: true });
}

/**
 * Announces the page that came to the front: puts its heading into the browser tab's title, and focuses the page, since
 * the focus is lost with the previous one. After going back, the focus returns to where it was.
 */
export function useAnnouncePage(page: RefObject<unknown>) {
  const isInFront = useIsPageFocused();
  const last = useRef<HTMLElement>(undefined);
  useEffect(() => {
    const frame = page.current as HTMLElement | null;
    if (!isInFront || !frame) return undefined;
    appName ||= document.title;
    let isLeft = false;
    const remember = ({ target }: FocusEvent) => {
      isStart = isLeft = false;
      last.current = target as HTMLElement;
    };
    // If the element still exists, the user has moved the focus out of the page, so leave it there. Otherwise the
    // element has disappeared, and the focus with it.
    const noteLeaving = ({ target, relatedTarget }: FocusEvent) =>
      queueMicrotask(() => {
        isLeft = !relatedTarget && isThere(target as HTMLElement);
      });
    frame.addEventListener('focusin', remember);
    frame.addEventListener('focusout', noteLeaving);
    // A page nested in this one may have moved the focus already, but knows only the last focused element of its own.
    if (isFocusLost() || frame.contains(document.activeElement)) {
      if (last.current && !bringsKeyboard(last.current)) last.current.focus({ preventScroll: true });
    }

    let isTold = false;
    const tell = () => {
      // Skip the side menu, which is inside the page that it moves aside, and has headings of its own.
      const heading = [...frame.querySelectorAll('h1:not(nav h1)')].find(isThere);
      const name = heading?.textContent || appName;
      document.title = name === appName ? name : `${name} · ${appName}`;
      frame.ariaLabel &&= name;
      // The focused button disappears with its slide: announce the next slide too.
      const isNextSlide = last.current?.closest('[inert]');
      if ((isTold && !isNextSlide) || !heading?.textContent) return;
      isTold = true;
      if (!isLeft && isFocusLost()) focusWhole(frame, name);
    };
    // Reading the layout before the page is painted would make the browser compute it twice. After the first
    // announcement, wait until the page stops changing, so that a scrolling list stays smooth.
    let soon: ReturnType<typeof setTimeout> | undefined;
    const tellSoon = () => {
      if (soon !== undefined && !isTold) return;
      clearTimeout(soon);
      soon = setTimeout(
        () => {
          soon = undefined;
          tell();
        },
        isTold ? 300 : 100,
      );
    };
    // The heading may still be loading, and can change later, with the visible post or the circle's name.
    const late = new MutationObserver(tellSoon);
    late.observe(frame, { childList: true, characterData: true, attributeFilter: ['inert'], subtree: true });
    tellSoon();
    return () => {
      clearTimeout(soon);
      late.disconnect();
      frame.removeEventListener('focusin', remember);
      frame.removeEventListener('focusout', noteLeaving);
    };
  }, [isInFront, page]);
}
