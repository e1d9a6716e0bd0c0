import { colors } from './colors';

/** The space that the ring needs around its element. */
const ringSpace = 4;

/** Text fields have a focus ring of their own, and a panel that is focused automatically needs none. */
const ringSelector = ':focus-visible:not(input,textarea,[tabindex="-1"]:not(button))';

/**
 * Shows keyboard users which element has the focus, with a ring around it. If the edge of the page or of a list would
 * cut off the ring, it is inside the element.
 */
export const focusRing =
  '[tabindex="-1"]:focus-visible{outline:none}' +
  `${ringSelector}{outline:2px solid ${colors.accent};outline-offset:2px;scroll-margin:${ringSpace}px}` +
  `${ringSelector}[data-ring=within]{outline:none}` +
  `${ringSelector}[data-ring=within]::after{content:"";position:absolute;inset:0;z-index:1;pointer-events:none;` +
  `border:2px solid ${colors.accent};border-radius:inherit;box-shadow:inset 0 0 0 1px #FFFFFF}`;

document.addEventListener('focusin', ({ target }) => {
  // Only measures the page if a ring is shown, so that taps aren't delayed.
  if (target instanceof HTMLElement && target.matches(ringSelector))
    target.dataset['ring'] = isAtEdge(target) ? 'within' : 'around';
});

function isAtEdge(element: HTMLElement): boolean {
  const { left, top, right, bottom } = element.getBoundingClientRect();
  for (let box = element.parentElement; box; box = box.parentElement) {
    if (box !== document.documentElement && getComputedStyle(box).overflow === 'visible') continue;
    const edge = box.getBoundingClientRect();
    if (Math.min(left - edge.left, top - edge.top, edge.right - right, edge.bottom - bottom) < ringSpace)
      return true;
  }
  return false;
}
