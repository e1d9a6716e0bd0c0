/**
 * Runs in the page: texts that stick out of what clips them, where neither scrolling nor moving helps. In a list of
 * people or posts, dots at the end are help enough; on a button they are not.
 */
export function findCutTexts(mayEndInDots: boolean): string[] {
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
      if (overflowX === 'visible') continue;
      const edge = box.getBoundingClientRect();
      // Words that only screen readers tell.
      if (edge.width <= 1) break;
      if (mayEndInDots && textOverflow === 'ellipsis') ({ left, right } = edge);
      // Dots stand for whole letters as soon as a hair is missing.
      const slack = textOverflow === 'ellipsis' ? 0.05 : 1;
      if (left >= edge.left - slack && right <= edge.right + slack) continue;
      cut.push(texts.currentNode.textContent!.slice(0, 60));
      break;
    }
  }
  return cut;
}
