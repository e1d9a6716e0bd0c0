interface Way {
  x: number;
  y: number;
}

/**
 * Follows a finger or the mouse in a browser. `move` is told the way so far and answers false to follow no longer. `end`
 * is told whether it was let go; else the browser has taken it to scroll.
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

/** Browsers take the end of a drag for a click on what lay under its start. */
export function swallowNextClick() {
  const swallow = (event: Event) => event.stopPropagation();
  window.addEventListener('click', swallow, true);
  const end = () => setTimeout(() => window.removeEventListener('click', swallow, true));
  window.addEventListener('pointerup', end, { capture: true, once: true });
}
