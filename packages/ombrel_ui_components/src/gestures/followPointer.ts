interface Distance {
  x: number;
  y: number;
}

/**
 * Tracks a finger or the mouse in a browser. `move` gets the distance from the start, and returns false to stop
 * tracking. `end` gets true if the pointer was released, or false if the browser took over to scroll.
 */
export function followPointer(
  start: { clientX: number; clientY: number; pointerId: number },
  move: (distance: Distance) => boolean,
  end: (isReleased: boolean) => void = () => {},
) {
  const controller = new AbortController();
  const options = { capture: true, signal: controller.signal };
  const onMove = ({ clientX, clientY, pointerId }: PointerEvent) => {
    if (pointerId !== start.pointerId) return;
    if (!move({ x: clientX - start.clientX, y: clientY - start.clientY })) controller.abort();
  };
  const onEnd = ({ pointerId, type }: PointerEvent) => {
    if (pointerId !== start.pointerId) return;
    controller.abort();
    end(type === 'pointerup');
  };
  window.addEventListener('pointermove', onMove, options);
  window.addEventListener('pointerup', onEnd, options);
  window.addEventListener('pointercancel', onEnd, options);
}

/** Suppresses the click event that browsers fire at the end of a drag. */
export function swallowNextClick() {
  const swallow = (event: Event) => event.stopPropagation();
  window.addEventListener('click', swallow, true);
  const stopSwallowing = () => setTimeout(() => window.removeEventListener('click', swallow, true));
  window.addEventListener('pointerup', stopSwallowing, { capture: true, once: true });
}
