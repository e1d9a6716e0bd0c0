import { useEffect, useState } from 'react';
import type { useStaggeredId as OnPhones } from './useStaggeredId';

const renderQueue = new Set<() => void>();

/**
 * Renders the items of a scrolled list one per frame, because rendering them all at once would block scrolling. Returns
 * the id that the item should render now: at first "" or the previous id, and `id` once it is this item's turn.
 */
export const useStaggeredId: typeof OnPhones = (id) => {
  const [renderedId, setRenderedId] = useState('');
  useEffect(() => {
    const render = () => setRenderedId(id);
    renderQueue.add(render);
    if (renderQueue.size === 1) requestAnimationFrame(renderNext);
    return () => void renderQueue.delete(render);
  }, [id]);
  return renderedId;
};

function renderNext() {
  const [next] = renderQueue;
  if (next) renderQueue.delete(next);
  next?.();
  if (renderQueue.size > 0) requestAnimationFrame(renderNext);
}
