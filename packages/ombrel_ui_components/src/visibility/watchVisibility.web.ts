/** Calls `onChange` when the visible fraction of an element's area reaches `minVisibleFraction` or falls below it. */
export function watchVisibility(
  view: unknown,
  minVisibleFraction: number,
  onChange: (isVisible: boolean) => void,
): () => void {
  let wasVisible = false;
  const onIntersection = (entries: IntersectionObserverEntry[]) => {
    const { intersectionRatio, boundingClientRect: box } = entries.at(-1)!;
    const isVisible =
      box.width * box.height > 0 && intersectionRatio > 0 && intersectionRatio >= minVisibleFraction;
    if (isVisible === wasVisible) return;
    wasVisible = isVisible;
    onChange(isVisible);
  };
  const observer = new IntersectionObserver(onIntersection, { threshold: minVisibleFraction });
  observer.observe(view as Element);
  return () => observer.disconnect();
}
