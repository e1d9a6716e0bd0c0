import type { PointerEvent } from 'react-native';
import { followPointer, swallowNextClick } from './followPointer';

interface Dragged {
  /** How the view looks when the finger is so many points below where it went down. */
  look(distance: number): Partial<CSSStyleDeclaration>;
  /** Points a millisecond. */
  isEnough(distance: number, speed: number): boolean;
  onDismiss(): void;
}

/** Lets a view in a browser follow a finger downwards, until it is dismissed or goes back to its place. */
export function dragDownwards(down: PointerEvent, { look, isEnough, onDismiss }: Dragged) {
  const { nativeEvent } = down;
  const view = down.currentTarget as unknown as HTMLElement;
  // There the mouse chooses text.
  const isField = (down.target as unknown as HTMLElement).matches('input, textarea');
  if (isField && nativeEvent.pointerType === 'mouse') return;

  const draw = (distance: number, transition: string) =>
    Object.assign(view.style, look(distance), { transition });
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
      draw(distance, 'none');
      return true;
    },
    (isLetGo) => {
      if (isLetGo && isEnough(distance, distance / (performance.now() - startedAt))) onDismiss();
      else if (isDragged) draw(0, 'all 250ms');
    },
  );
}
