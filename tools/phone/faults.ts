import type { createKeyboard } from './keyboard.ts';
import { boxOf, shiftOf } from './screen/positions.ts';
import { hasFont } from './screen/text.ts';
import type { Sight } from './sight.ts';
import type { Platform, View } from './types.ts';

interface Options {
  sight: Sight;
  platform: Platform;
  size: { width: number; height: number };
  keyboard: ReturnType<typeof createKeyboard>;
}

/** Finds layout errors that can occur on any page. */
export function createFaultFinder({ sight: { views, textOf, isSeen }, platform, size, keyboard }: Options) {
  /** Buttons that the keyboard covers and that can't be scrolled into view. Ignores the tab bar. */
  function coveredButtons() {
    const edge = size.height - keyboard.height;
    const needsRetry = (view: View | undefined): boolean =>
      !view || (!view.isScroll && view.props.role !== 'tablist' && needsRetry(view.parent));
    return views()
      .filter((view) => view.props.onClick && isSeen(view))
      .filter((view) => boxOf(view).y >= edge && needsRetry(view))
      .map(
        (view) =>
          `the keyboard covers "${view.props.accessibilityLabel ?? views(view).map(textOf).join('')}"`,
      );
  }

  /** Fonts that this platform lacks. It would silently use another one. */
  const strangeFonts = () =>
    views().flatMap(({ lines }) =>
      (lines?.lines ?? []).flatMap(({ parts }) =>
        parts
          .map(({ style }) => style?.fontFamily)
          .filter((family) => family && !hasFont(platform, family))
          .map((family) => `the font "${family}" is missing`),
      ),
    );

  /** Texts that are cut off: higher than their view, or beyond a parent that clips them and can't be scrolled. */
  function cutTexts() {
    return views().flatMap((view) => {
      const text = textOf(view).slice(0, 60);
      if (!view.lines || !/[\p{L}\p{N}]/u.test(text) || !isSeen(view)) return [];
      const box = boxOf(view);
      // Texts for screen readers only.
      if (box.width <= 1) return [];
      const { height, lines } = view.lines;
      if (height - box.height > lines[0]!.height * 0.4)
        return [`"${text}" needs a height of ${Math.round(height)}, but has only ${Math.round(box.height)}`];
      let clip = view.parent;
      let isMoving = false;
      while (clip && !clip.isScroll && clip.props.overflow !== 'hidden') {
        const { x, y } = shiftOf(clip);
        isMoving ||= x !== 0 || y !== 0;
        clip = clip.parent;
      }
      // Ignore texts that are moved by a transform, such as a name that slides into the top bar while scrolling.
      if (!clip || clip.isScroll || isMoving) return [];
      const room = boxOf(clip);
      const beyond = Math.max(
        room.x - box.x,
        room.y - box.y,
        box.x + view.lines.width - room.x - room.width,
        box.y + height - room.y - room.height,
      );
      return beyond > 3 ? [`"${text}" is cut off by ${Math.round(beyond)} points`] : [];
    });
  }

  return { coveredButtons, strangeFonts, cutTexts };
}
