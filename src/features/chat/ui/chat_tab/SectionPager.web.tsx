import { useLayoutEffect, useRef, type CSSProperties } from 'react';
import { chatSections, nearestPageOf } from './chatSections';
import type { SectionPager as OnPhones } from './SectionPager';

/** A browser can't scroll to the left of where its content begins. */
const before = 3 * 1000;

export const SectionPager: typeof OnPhones = ({ page, onTurned, renderSection }) => {
  const strip = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const element = strip.current!;
    if (pageOf(element) !== page) element.scrollLeft = (before + page) * element.clientWidth;
  }, [page]);
  return (
    <div
      ref={strip}
      style={styles.strip}
      onScroll={() => {
        const now = pageOf(strip.current!);
        // In a hidden tab it has no width.
        if (now !== page && Number.isFinite(now)) onTurned(now);
      }}
    >
      {chatSections.map((section) => {
        const stands = nearestPageOf(section, page);
        return (
          <div
            key={section}
            inert={stands !== page}
            aria-hidden={stands !== page}
            style={{ ...styles.section, left: `${(before + stands) * 100}%` }}
          >
            {renderSection(section)}
          </div>
        );
      })}
    </div>
  );
};

const pageOf = ({ scrollLeft, clientWidth }: HTMLElement) => Math.round(scrollLeft / clientWidth) - before;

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
  section: {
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
