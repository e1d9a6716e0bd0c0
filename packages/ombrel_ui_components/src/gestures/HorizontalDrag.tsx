import type { ReactNode } from 'react';
import {
  GestureDetector,
  usePanGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';

type Props = {
  /** Called for a tap and for each step of a drag, with the distance from the content's left edge in points. */
  onPoint: (x: number) => void;
  onDragStart?: () => void;
  onDragEnd?: () => void;
  /** A single view. */
  children: ReactNode;
};

/** Reports taps and horizontal drags, for controls such as a seek bar. A vertical drag scrolls the page instead. */
export function HorizontalDrag({ onPoint, onDragStart, onDragEnd, children }: Props) {
  const drag = usePanGesture({
    runOnJS: true,
    activeOffsetX: [-3, 3],
    failOffsetY: [-12, 12],
    onActivate: onDragStart,
    onUpdate: ({ x }) => onPoint(x),
    onDeactivate: onDragEnd,
  });
  const tap = useTapGesture({ runOnJS: true, onActivate: ({ x }) => onPoint(x) });
  return <GestureDetector gesture={useSimultaneousGestures(drag, tap)}>{children}</GestureDetector>;
}
