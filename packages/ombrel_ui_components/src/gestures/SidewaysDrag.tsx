import type { ReactNode } from 'react';
import {
  GestureDetector,
  usePanGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';

type Props = {
  /** Told where the content is tapped, and each place that a finger is dragged to: points from its left side. */
  onPoint: (x: number) => void;
  onDragStart?: () => void;
  onDragEnd?: () => void;
  /** One view. */
  children: ReactNode;
};

/** For what one moves along: a finger that goes up or down scrolls the page instead. */
export function SidewaysDrag({ onPoint, onDragStart, onDragEnd, children }: Props) {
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
