import { useEffect, useState } from 'react';
import type { useStaggeredId as OnPhones } from './useStaggeredId';

const waiting = new Set<() => void>();

/**
 * Renders the items of a scrolled list one per frame, because rendering them all at once would block scrolling. Returns
 * the id to render now: "" at first, and the new id once it is this item's turn.
 */
export const useStaggeredId: typeof OnPhones = (id) => {
  const [drawnId, setDrawnId] = useState('');
  useEffect(() => {
    const draw = () => setDrawnId(id);
    waiting.add(draw);
    if (waiting.size === 1) requestAnimationFrame(drawNext);
    return () => void waiting.delete(draw);
  }, [id]);
  return drawnId;
};

function drawNext() {
  const [next] = waiting;
  if (next) waiting.delete(next);
  next?.();
  if (waiting.size > 0) requestAnimationFrame(drawNext);
}
