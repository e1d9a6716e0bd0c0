import { startTransition, useEffect, useState, type ReactElement } from 'react';
import { View } from 'react-native';

type Props = {
  height: number;
  /** Set this if the user is waiting for the content. */
  immediately?: boolean;
  children: ReactElement;
};

/** Reserves space for its content and renders it later in a transition, so that slow phones stay responsive. */
export function DeferredRender({ height, immediately = false, children }: Props) {
  const [isRendered, setIsRendered] = useState(immediately);
  useEffect(
    () => (isRendered ? undefined : enqueueRender(() => startTransition(() => setIsRendered(true)))),
    [isRendered],
  );
  return isRendered ? children : <View style={{ height }} />;
}

/** Queued renders, of which the first is in progress. Together, their layout would block the app for too long. */
const renderQueue: (() => void)[] = [];

/** Adds a render to the queue. Returns a function that removes it when it has rendered or is no longer needed. */
function enqueueRender(render: () => void) {
  if (renderQueue.push(render) === 1) render();
  return () => {
    const index = renderQueue.indexOf(render);
    renderQueue.splice(index, 1);
    if (index === 0) renderQueue[0]?.();
  };
}
