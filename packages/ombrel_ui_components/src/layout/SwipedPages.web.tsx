import { useLayoutEffect, useRef, type CSSProperties } from 'react';
import type { SwipedPages as OnPhones } from './SwipedPages';

export const SwipedPages: typeof OnPhones = ({ pages, position, onPageChange, isEndless }) => {
  // Browsers can't scroll to negative positions, so an endless strip starts thousands of pages from its left end.
  const pagesOnLeft = isEndless ? 3 * 1000 : 0;
  const strip = useRef<HTMLDivElement>(null);
  const lastFocusedTab = useRef<Element>(undefined);
  useLayoutEffect(() => {
    const element = strip.current!;
    if (getVisiblePage(element) !== pagesOnLeft + position)
      element.scrollLeft = (pagesOnLeft + position) * element.clientWidth;
    // If each page has its own copy of the tabs, the focused tab is inert now: focus the same tab on the new page.
    const hasLostFocus = [document.body, lastFocusedTab.current].includes(
      document.activeElement as HTMLElement,
    );
    if (lastFocusedTab.current?.closest('[inert]') && hasLostFocus)
      element.querySelector<HTMLElement>(selectedTabSelector)?.focus({ preventScroll: true });
  }, [pagesOnLeft, position]);
  return (
    <div
      ref={strip}
      style={styles.strip}
      onFocus={({ target }) => {
        lastFocusedTab.current = target.role === 'tab' ? target : undefined;
      }}
      onScroll={() => {
        const visiblePosition = getVisiblePage(strip.current!) - pagesOnLeft;
        // While the strip is hidden, its width is 0 and the page isn't a finite number.
        if (visiblePosition !== position && Number.isFinite(visiblePosition)) onPageChange(visiblePosition);
      }}
    >
      {pages.map((page) => (
        <div
          key={page.key}
          inert={page.position !== position}
          aria-hidden={page.position !== position}
          style={{ ...styles.page, left: `${(pagesOnLeft + page.position) * 100}%` }}
        >
          {page.content}
        </div>
      ))}
    </div>
  );
};

const selectedTabSelector = ':scope > :not([inert]) [role=tab][aria-selected=true]';

const getVisiblePage = ({ scrollLeft, clientWidth }: HTMLElement) => Math.round(scrollLeft / clientWidth);

const styles = {
  strip: {
    position: 'relative',
    flex: 1,
    overflowX: 'scroll',
    overflowY: 'hidden',
    scrollbarWidth: 'none',
    overscrollBehaviorX: 'contain',
    scrollSnapType: 'x mandatory',
  },
  page: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    width: '100%',
    display: 'flex',
    flexDirection: 'column',
    scrollSnapAlign: 'start',
    scrollSnapStop: 'always',
  },
} satisfies Record<string, CSSProperties>;
