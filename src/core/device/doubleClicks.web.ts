/**
 * Ignores the second click of a double click if the first one opened another page. Browsers show that page at once, so
 * the second click would select its text or tap a button, such as the one that creates a circle.
 */
export function ignoreSecondClickOnNextPage() {
  let firstTarget: Element | null = null;
  const blockSecondClick = (event: MouseEvent) => {
    const target = event.target as Element;
    if (event.detail < 2) firstTarget = target.closest('button, a, [role]') ?? target;
    else if (firstTarget && !firstTarget.checkVisibility()) {
      event.preventDefault();
      event.stopPropagation();
    }
  };
  window.addEventListener('mousedown', blockSecondClick, true);
  window.addEventListener('click', blockSecondClick, true);
}
