import type { ComponentRef } from 'react';
import { Dimensions, type View } from 'react-native';

const MEASURE_INTERVAL = 200;

const measurements = new Set<() => void>();
let timer: ReturnType<typeof setInterval> | undefined;

/**
 * Calls `onChange` when the visible fraction of a view's area reaches `minVisibleFraction` or falls below it. Phones
 * don't report this, so one timer measures all views.
 */
export function watchVisibility(
  view: ComponentRef<typeof View>,
  minVisibleFraction: number,
  onChange: (isVisible: boolean) => void,
): () => void {
  let wasVisible = false;
  const measure = () =>
    view.measureInWindow((x, y, width, height) => {
      const screen = Dimensions.get('window');
      const visibleArea = overlap(x, width, screen.width) * overlap(y, height, screen.height);
      const isVisible = visibleArea > 0 && visibleArea >= minVisibleFraction * width * height;
      if (isVisible === wasVisible || !measurements.has(measure)) return;
      wasVisible = isVisible;
      onChange(isVisible);
    });
  measurements.add(measure);
  timer ??= setInterval(() => measurements.forEach((measureView) => measureView()), MEASURE_INTERVAL);
  return () => {
    measurements.delete(measure);
    if (measurements.size > 0) return;
    clearInterval(timer);
    timer = undefined;
  };
}

const overlap = (start: number, length: number, windowLength: number) =>
  Math.max(0, Math.min(start + length, windowLength) - Math.max(start, 0));
