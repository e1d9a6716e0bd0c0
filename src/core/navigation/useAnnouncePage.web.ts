import { useEffect, useRef, type RefObject } from 'react';
import { isTouchDevice } from 'ombrel_ui_components/src/gestures/isTouchDevice';
import { useIsPageFocused } from 'ombrel_ui_components/src/visibility/useIsPageFocused';

/** True until an element gets the focus. Until then, the browser announces the page, and Tab starts at the top. */
let isBeforeFirstFocus = true;
let appName = '';

/** Returns false for elements on covered pages, which aren't rendered, and on inactive tabs, which are inert. */
const isVisible = (element: Element) => element.getClientRects().length > 0 && !element.closest('[inert]');

const isFocusLost = () => {
  const { activeElement, body } = document;
  return !isBeforeFirstFocus && (!activeElement || activeElement === body || !isVisible(activeElement));
};

/** On phones, the keyboard would cover half of the page. */
const opensKeyboard = (element: Element) => isTouchDevice && element.matches('input, textarea');

/** Focuses the whole page, so that screen readers announce its name and Tab starts at its top, before the heading. */
function focusPage(frame: HTMLElement, name: string) {
  Object.assign(frame, { tabIndex: -1, role: 'group', ariaLabel: name }).style.outline = 'none';
  frame.focus({ preventScroll: true });
  // Otherwise a click anywhere in the page would focus it again, and the arrow keys would no longer scroll its list.
  frame.addEventListener('pointerdown', () => frame.blur(), { once: true });
  const removeAttributes = () =>
    ['tabindex', 'role', 'aria-label'].forEach((key) => frame.removeAttribute(key));
  frame.addEventListener('blur', removeAttributes, { once: true });
}

/**
 * Announces the page that came to the front: puts its heading into the browser tab's title, and focuses the page, since
 * the focus is lost with the previous one. After going back, the focus returns to where it was.
 */
export function useAnnouncePage(page: RefObject<unknown>) {
  const isInFront = useIsPageFocused();
  const lastFocused = useRef<HTMLElement>(undefined);
  useEffect(() => {
    const frame = page.current as HTMLElement | null;
    if (!isInFront || !frame) return undefined;
    appName ||= document.title;
    let hasUserLeft = false;
    const onFocusIn = ({ target }: FocusEvent) => {
      isBeforeFirstFocus = hasUserLeft = false;
      lastFocused.current = target as HTMLElement;
    };
    // If the element still exists, the user has moved the focus out of the page, so leave it there. Otherwise the
    // element has disappeared, and the focus with it.
    const onFocusOut = ({ target, relatedTarget }: FocusEvent) =>
      queueMicrotask(() => {
        hasUserLeft = !relatedTarget && isVisible(target as HTMLElement);
      });
    frame.addEventListener('focusin', onFocusIn);
    frame.addEventListener('focusout', onFocusOut);
    // A page nested in this one may have moved the focus already, but knows only the last focused element of its own.
    if (isFocusLost() || frame.contains(document.activeElement)) {
      if (lastFocused.current && !opensKeyboard(lastFocused.current))
        lastFocused.current.focus({ preventScroll: true });
    }

    let isAnnounced = false;
    const announce = () => {
      // Skip the side menu, which is inside the page that it moves aside, and has headings of its own.
      const heading = [...frame.querySelectorAll('h1:not(nav h1)')].find(isVisible);
      const name = heading?.textContent || appName;
      document.title = name === appName ? name : `${name} · ${appName}`;
      frame.ariaLabel &&= name;
      // The focused button disappears with its slide: announce the next slide too.
      const isNextSlide = lastFocused.current?.closest('[inert]');
      if ((isAnnounced && !isNextSlide) || !heading?.textContent) return;
      isAnnounced = true;
      if (!hasUserLeft && isFocusLost()) focusPage(frame, name);
    };
    // Reading the layout before the page is painted would make the browser compute it twice. After the first
    // announcement, wait until the page stops changing, so that a scrolling list stays smooth.
    let timer: ReturnType<typeof setTimeout> | undefined;
    const announceSoon = () => {
      if (timer !== undefined && !isAnnounced) return;
      clearTimeout(timer);
      timer = setTimeout(
        () => {
          timer = undefined;
          announce();
        },
        isAnnounced ? 300 : 100,
      );
    };
    // The heading may still be loading, and can change later, with the visible post or the circle's name.
    const observer = new MutationObserver(announceSoon);
    observer.observe(frame, {
      childList: true,
      characterData: true,
      attributeFilter: ['inert'],
      subtree: true,
    });
    announceSoon();
    return () => {
      clearTimeout(timer);
      observer.disconnect();
      frame.removeEventListener('focusin', onFocusIn);
      frame.removeEventListener('focusout', onFocusOut);
    };
  }, [isInFront, page]);
}
