/**
 * In a browser the next page stands at once, so the second click of two would land there: it made a circle before anybody
 * saw its options, or marked the texts. So it counts only while what was clicked first is still there.
 */
export function keepDoubleClicksOnTheirPage() {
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
