/**
 * Runs in the page. Returns texts that are clipped, unless they scroll or move. With `mayEndInDots`, a text may end in
 * an ellipsis, which is fine in lists but not on buttons.
 */
export function findClippedTexts(mayEndInDots: boolean): string[] {
  const cut = [];
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const element = texts.currentNode.parentElement!;
    if (!element.checkVisibility({ opacityProperty: true }) || element.closest('style, noscript')) continue;
    const range = document.createRange();
    range.selectNodeContents(texts.currentNode);
    let { left, right } = range.getBoundingClientRect();
    for (let box: Element | null = element; box; box = box.parentElement) {
      const { overflowX, textOverflow } = getComputedStyle(box);
      if (overflowX === 'auto' || overflowX === 'scroll' || box.getAnimations().length > 0) break;
      const edge = box.getBoundingClientRect();
      if (mayEndInDots && textOverflow === 'ellipsis') ({ left, right } = edge);
      if (overflowX === 'visible') continue;
      // Text for screen readers only.
      if (edge.width <= 1) break;
      // If even a fraction of a pixel is missing, an ellipsis replaces a whole letter.
      const slack = textOverflow === 'ellipsis' ? 0.05 : 1;
      if (left >= edge.left - slack && right <= edge.right + slack) continue;
      cut.push(texts.currentNode.textContent!.slice(0, 60));
      break;
    }
  }
  return cut;
}
