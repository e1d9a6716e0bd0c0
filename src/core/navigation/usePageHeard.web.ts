import { useEffect, useRef, type RefObject } from 'react';
import { isTouched } from 'ombrel_ui_components/src/gestures/isTouched';
import { useIsInFront } from 'ombrel_ui_components/src/visibility/useIsInFront';

/** Until something had the focus, the browser itself tells what page it shows, and the keyboard begins at the top. */
let isStart = true;
let appName = '';

/** What is on a page below another isn't drawn, and what is on a tab behind another can't be reached. */
const isThere = (element: Element) => element.getClientRects().length > 0 && !element.closest('[inert]');

const isFocusLost = () => {
  const { activeElement, body } = document;
  return !isStart && (!activeElement || activeElement === body || !isThere(activeElement));
};

/** On a phone it would cover half of the page that somebody came back to. */
const bringsKeyboard = (element: Element) => isTouched && element.matches('input, textarea');

/** Screen readers say the name, and the keyboard begins at the top of the page, before its heading. */
function focusWhole(frame: HTMLElement, name: string) {
  Object.assign(frame, { tabIndex: -1, role: 'group', ariaLabel: name }).style.outline = 'none';
  frame.focus({ preventScroll: true });
  // A click anywhere in it would come back to it, and leave the keys that scroll without a list to move.
  frame.addEventListener('pointerdown', () => frame.blur(), { once: true });
  const forget = () => ['tabindex', 'role', 'aria-label'].forEach((key) => frame.removeAttribute(key));
  frame.addEventListener('blur', forget, { once: true });
}

/**
 * Tells which page came to the front, by its heading: in the name of the browser's tab, and by the focus, which is lost
 * with the page that it was on. After a step back it goes to where it was.
 */
export function usePageHeard(page: RefObject<unknown>) {
  const isInFront = useIsInFront();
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
    // Whoever takes the focus out of the page isn't brought back, as they are when it goes with what it was on.
    const noteLeaving = ({ target, relatedTarget }: FocusEvent) =>
      queueMicrotask(() => {
        isLeft = !relatedTarget && isThere(target as HTMLElement);
      });
    frame.addEventListener('focusin', remember);
    frame.addEventListener('focusout', noteLeaving);
    // A page within this one may have led it already, and knows less of where it was.
    if (isFocusLost() || frame.contains(document.activeElement)) {
      if (last.current && !bringsKeyboard(last.current)) last.current.focus({ preventScroll: true });
    }

    let isTold = false;
    const tell = () => {
      // The side menu lies in the page that it moves aside, and names what is in it.
      const heading = [...frame.querySelectorAll('h1:not(nav h1)')].find(isThere);
      const name = heading?.textContent || appName;
      document.title = name === appName ? name : `${name} · ${appName}`;
      frame.ariaLabel &&= name;
      // A slide takes the button along that led to the next one.
      const isNextSlide = last.current?.closest('[inert]');
      if ((isTold && !isNextSlide) || !heading?.textContent) return;
      isTold = true;
      if (!isLeft && isFocusLost()) focusWhole(frame, name);
    };
    // Whoever looks before the page is painted makes the browser lay it out once more. And a list that moves has no time
    // for it: once the name is told, another one waits until the page rests.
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
    // What a page is called may have to be loaded first, and change later, with the post in view or the circle's name.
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
