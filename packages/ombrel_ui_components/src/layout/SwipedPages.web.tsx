import { useLayoutEffect, useRef, type CSSProperties } from 'react';
import type { SwipedPages as OnPhones } from './SwipedPages';

export const SwipedPages: typeof OnPhones = ({ pages, position, onPageChange, isEndless }) => {
  // Browsers can't scroll to negative positions, so an endless strip has room on the left.
  const before = isEndless ? 3 * 1000 : 0;
  const strip = useRef<HTMLDivElement>(null);
  const tab = useRef<Element>(undefined);
  useLayoutEffect(() => {
    const element = strip.current!;
    if (pageOf(element) !== before + position) element.scrollLeft = (before + position) * element.clientWidth;
    // If each page has its own copy of the tabs, the focused tab is inert now: focus the same tab on the new page.
    const isLost = [document.body, tab.current].includes(document.activeElement as HTMLElement);
    if (tab.current?.closest('[inert]') && isLost)
      element.querySelector<HTMLElement>(chosenTab)?.focus({ preventScroll: true });
  }, [before, position]);
  return (
    <div
      ref={strip}
      style={styles.strip}
      onFocus={({ target }) => {
        tab.current = target.role === 'tab' ? target : undefined;
      }}
      onScroll={() => {
        const now = pageOf(strip.current!) - before;
        // While the strip is hidden, its width is 0 and the page isn't a finite number.
        if (now !== position && Number.isFinite(now)) onPageChange(now);
      }}
    >
      {pages.map((page) => (
        <div
          key={page.key}
          inert={page.position !== position}
          aria-hidden={page.position !== position}
          style={{ ...styles.page, left: `${(before + page.position) * 100}%` }}
        >
          {page.content}
        </div>
      ))}
    </div>
  );
};

const chosenTab = ':scope > :not([inert]) [role=tab][aria-selected=true]';

const pageOf = ({ scrollLeft, clientWidth }: HTMLElement) => Math.round(scrollLeft / clientWidth);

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
