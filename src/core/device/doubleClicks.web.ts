/**
 * Ignores the second click of a double click if the first one opened another page. Browsers show that page at once, so
 * the second click would select its text or tap a button, such as the one that creates a circle.
 */
export function ignoreSecondClickOnNextPage() {
  let first: Element | null = null;
  const check = (event: MouseEvent) => {
    const target = event.target as Element;
    if (event.detail < 2) first = target.closest('button, a, [role]') ?? target;
    else if (first && !first.checkVisibility()) {
      event.preventDefault();
      event.stopPropagation();
    }
  };
  window.addEventListener('mousedown', check, true);
  window.addEventListener('click', check, true);
}
