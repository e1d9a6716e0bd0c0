interface Way {
  x: number;
  y: number;
}

/**
 * Tracks a finger or the mouse in a browser. `move` gets the distance from the start, and returns false to stop
 * tracking. `end` gets true if the pointer was released, or false if the browser took over to scroll.
 */
export function followPointer(
  start: { clientX: number; clientY: number; pointerId: number },
  move: (way: Way) => boolean,
  end: (isLetGo: boolean) => void = () => {},
) {
  const over = new AbortController();
  const listening = { capture: true, signal: over.signal };
  const onMove = ({ clientX, clientY, pointerId }: PointerEvent) => {
    if (pointerId !== start.pointerId) return;
    if (!move({ x: clientX - start.clientX, y: clientY - start.clientY })) over.abort();
  };
  const onEnd = ({ pointerId, type }: PointerEvent) => {
    if (pointerId !== start.pointerId) return;
    over.abort();
    end(type === 'pointerup');
  };
  window.addEventListener('pointermove', onMove, listening);
  window.addEventListener('pointerup', onEnd, listening);
  window.addEventListener('pointercancel', onEnd, listening);
}

/** Suppresses the click event that browsers fire at the end of a drag. */
export function swallowNextClick() {
  const swallow = (event: Event) => event.stopPropagation();
  window.addEventListener('click', swallow, true);
  const end = () => setTimeout(() => window.removeEventListener('click', swallow, true));
  window.addEventListener('pointerup', end, { capture: true, once: true });
}
