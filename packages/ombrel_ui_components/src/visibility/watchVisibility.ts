import type { ComponentRef } from 'react';
import { Dimensions, type View } from 'react-native';

const LOOK_EVERY = 200;

const looks = new Set<() => void>();
let timer: ReturnType<typeof setInterval> | undefined;

/**
 * Calls `onChange` when the visible fraction of a view's area reaches `needed` or falls below it. Phones don't report
 * this, so one timer measures all views.
 */
export function watchVisibility(
  view: ComponentRef<typeof View>,
  needed: number,
  onChange: (isVisible: boolean) => void,
): () => void {
  let wasVisible = false;
  const look = () =>
    view.measureInWindow((x, y, width, height) => {
      const screen = Dimensions.get('window');
      const shown = overlap(x, width, screen.width) * overlap(y, height, screen.height);
      const isVisible = shown > 0 && shown >= needed * width * height;
      if (isVisible === wasVisible || !looks.has(look)) return;
      wasVisible = isVisible;
      onChange(isVisible);
    });
  looks.add(look);
  timer ??= setInterval(() => looks.forEach((each) => each()), LOOK_EVERY);
  return () => {
    looks.delete(look);
    if (looks.size > 0) return;
    clearInterval(timer);
    timer = undefined;
  };
}

const overlap = (start: number, length: number, available: number) =>
  Math.max(0, Math.min(start + length, available) - Math.max(start, 0));
