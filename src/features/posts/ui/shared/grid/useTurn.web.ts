import { useEffect, useState } from 'react';
import type { useTurn as OnPhones } from './useTurn';

const waiting = new Set<() => void>();

/**
 * What a scroll brings near is drawn one after the other, each in a frame of its own: together they would hold up the
 * finger. Answers what to draw by now, "" at first.
 */
export const useTurn: typeof OnPhones = (id) => {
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
