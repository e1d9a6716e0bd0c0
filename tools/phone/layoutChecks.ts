import type { createKeyboard } from './keyboard.ts';
import { boxOf, translationOf } from './screen/positions.ts';
import { hasFont } from './screen/text.ts';
import type { ViewFinder } from './viewFinder.ts';
import type { Platform, View } from './types.ts';

interface Options {
  viewFinder: ViewFinder;
  platform: Platform;
  size: { width: number; height: number };
  keyboard: ReturnType<typeof createKeyboard>;
}

/** Finds layout errors that can occur on any page. */
export function createLayoutChecks({
  viewFinder: { allViews, textOf, isVisible },
  platform,
  size,
  keyboard,
}: Options) {
  /** Buttons that the keyboard covers and that can't be scrolled into view. Ignores the tab bar. */
  function findCoveredButtons() {
    const keyboardTop = size.height - keyboard.height;
    const isFixed = (view: View | undefined): boolean =>
      !view || (!view.isScrollView && view.props.role !== 'tablist' && isFixed(view.parent));
    return allViews()
      .filter((view) => view.props.onClick && isVisible(view))
      .filter((view) => boxOf(view).y >= keyboardTop && isFixed(view))
      .map(
        (view) =>
          `the keyboard covers "${view.props.accessibilityLabel ?? allViews(view).map(textOf).join('')}"`,
      );
  }

  /** Fonts that this platform lacks. It would silently use another one. */
  const findMissingFonts = () =>
    allViews().flatMap(({ lines }) =>
      (lines?.lines ?? []).flatMap(({ parts }) =>
        parts
          .map(({ style }) => style?.fontFamily)
          .filter((family) => family && !hasFont(platform, family))
          .map((family) => `the font "${family}" is missing`),
      ),
    );

  /** Texts that are cut off: higher than their view, or beyond a parent that clips them and can't be scrolled. */
  function findClippedTexts() {
    return allViews().flatMap((view) => {
      const text = textOf(view).slice(0, 60);
      if (!view.lines || !/[\p{L}\p{N}]/u.test(text) || !isVisible(view)) return [];
      const box = boxOf(view);
      // Texts for screen readers only.
      if (box.width <= 1) return [];
      const { height, lines } = view.lines;
      if (height - box.height > lines[0]!.height * 0.4)
        return [`"${text}" needs a height of ${Math.round(height)}, but has only ${Math.round(box.height)}`];
      let container = view.parent;
      let isMoved = false;
      while (container && !container.isScrollView && container.props.overflow !== 'hidden') {
        const { x, y } = translationOf(container);
        isMoved ||= x !== 0 || y !== 0;
        container = container.parent;
      }
      // Ignore texts that are moved by a transform, such as a name that slides into the top bar while scrolling.
      if (!container || container.isScrollView || isMoved) return [];
      const visibleBox = boxOf(container);
      const overflow = Math.max(
        visibleBox.x - box.x,
        visibleBox.y - box.y,
        box.x + view.lines.width - visibleBox.x - visibleBox.width,
        box.y + height - visibleBox.y - visibleBox.height,
      );
      return overflow > 3 ? [`"${text}" is cut off by ${Math.round(overflow)} points`] : [];
    });
  }

  return { findCoveredButtons, findMissingFonts, findClippedTexts };
}
