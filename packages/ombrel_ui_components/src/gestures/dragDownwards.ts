import type { PointerEvent } from 'react-native';
import { followPointer, swallowNextClick } from './followPointer';

interface DragOptions {
  /** Returns the view's style while it is dragged down by this many points. */
  getStyle(distance: number): Partial<CSSStyleDeclaration>;
  /** Returns true if the drag dismisses the view. The speed is in points per millisecond. */
  shouldDismiss(distance: number, speed: number): boolean;
  onDismiss(): void;
}

/** Lets the user drag a view down in a browser. On release, the view is dismissed or moves back. */
export function dragDownwards(event: PointerEvent, { getStyle, shouldDismiss, onDismiss }: DragOptions) {
  const { nativeEvent } = event;
  const view = event.currentTarget as unknown as HTMLElement;
  // In a text field, dragging the mouse selects text.
  const isField = (event.target as unknown as HTMLElement).matches('input, textarea');
  if (isField && nativeEvent.pointerType === 'mouse') return;

  const applyStyle = (distance: number, transition: string) =>
    Object.assign(view.style, getStyle(distance), { transition });
  const startedAt = performance.now();
  let distance = 0;
  let isDragged = false;
  followPointer(
    nativeEvent,
    ({ x, y }) => {
      if (!isDragged && Math.max(Math.abs(x), Math.abs(y)) < 10) return true;
      if (!isDragged && Math.abs(x) > y) return false;
      if (!isDragged) swallowNextClick();
      isDragged = true;
      getSelection()?.removeAllRanges();
      distance = Math.max(0, y);
      applyStyle(distance, 'none');
      return true;
    },
    (isReleased) => {
      if (isReleased && shouldDismiss(distance, distance / (performance.now() - startedAt))) onDismiss();
      else if (isDragged) applyStyle(0, 'all 250ms');
    },
  );
}
