/** Calls `onChange` when the visible fraction of an element's area reaches `needed` or falls below it. */
export function watchVisibility(
  view: unknown,
  needed: number,
  onChange: (isVisible: boolean) => void,
): () => void {
  let wasVisible = false;
  const look = (entries: IntersectionObserverEntry[]) => {
    const { intersectionRatio, boundingClientRect: box } = entries.at(-1)!;
    const isVisible = box.width * box.height > 0 && intersectionRatio > 0 && intersectionRatio >= needed;
    if (isVisible === wasVisible) return;
    wasVisible = isVisible;
    onChange(isVisible);
  };
  const observer = new IntersectionObserver(look, { threshold: needed });
  observer.observe(view as Element);
  return () => observer.disconnect();
}
