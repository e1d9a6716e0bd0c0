/**
 * Runs in the page. Returns texts that are clipped, unless they scroll or move. With `allowsEllipsis`, a text may end
 * in an ellipsis, which is fine in lists but not on buttons.
 */
export function findClippedTexts(allowsEllipsis: boolean): string[] {
  const clippedTexts = [];
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const element = texts.currentNode.parentElement!;
    if (!element.checkVisibility({ opacityProperty: true }) || element.closest('style, noscript')) continue;
    const range = document.createRange();
    range.selectNodeContents(texts.currentNode);
    let { left, right } = range.getBoundingClientRect();
    for (let ancestor: Element | null = element; ancestor; ancestor = ancestor.parentElement) {
      const { overflowX, textOverflow } = getComputedStyle(ancestor);
      if (overflowX === 'auto' || overflowX === 'scroll' || ancestor.getAnimations().length > 0) break;
      const visibleBox = ancestor.getBoundingClientRect();
      if (allowsEllipsis && textOverflow === 'ellipsis') ({ left, right } = visibleBox);
      if (overflowX === 'visible') continue;
      // Text for screen readers only.
      if (visibleBox.width <= 1) break;
      // If even a fraction of a pixel is missing, an ellipsis replaces a whole letter.
      const tolerance = textOverflow === 'ellipsis' ? 0.05 : 1;
      if (left >= visibleBox.left - tolerance && right <= visibleBox.right + tolerance) continue;
      clippedTexts.push(texts.currentNode.textContent!.slice(0, 60));
      break;
    }
  }
  return clippedTexts;
}
