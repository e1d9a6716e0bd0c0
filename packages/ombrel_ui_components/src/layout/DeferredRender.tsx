import { startTransition, useEffect, useState, type ReactElement } from 'react';
import { View } from 'react-native';

type Props = {
  height: number;
  /** Renders the content immediately, if the user is waiting for it. */
  immediately?: boolean;
  children: ReactElement;
};

/** Reserves space for its content and renders it later in a transition, so that slow phones stay responsive. */
export function DeferredRender({ height, immediately = false, children }: Props) {
  const [isDrawn, setIsDrawn] = useState(immediately);
  useEffect(
    () => (isDrawn ? undefined : enqueueRender(() => startTransition(() => setIsDrawn(true)))),
    [isDrawn],
  );
  return isDrawn ? children : <View style={{ height }} />;
}

/** Queued renders, of which the first is in progress. Together, their layout would block the app for too long. */
const renderQueue: (() => void)[] = [];

/** Adds a render to the queue. Returns a function that removes it when it has rendered or is no longer needed. */
function enqueueRender(draw: () => void) {
  if (renderQueue.push(draw) === 1) draw();
  return () => {
    const place = renderQueue.indexOf(draw);
    renderQueue.splice(place, 1);
    if (place === 0) renderQueue[0]?.();
  };
}
