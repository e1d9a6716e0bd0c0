import { colors } from './colors';

/** What the ring takes around its element. */
const room = 4;

/** A text field draws its own ring, around its whole box, and a panel that got the focus by itself needs none. */
const ringed = ':focus-visible:not(input,textarea,[tabindex="-1"]:not(button))';

/**
 * Keyboard users see where they are: a ring around it, or within it where the page's edge or that of a list would cut the
 * ring off.
 */
export const focusRing =
  '[tabindex="-1"]:focus-visible{outline:none}' +
  `${ringed}{outline:2px solid ${colors.accent};outline-offset:2px;scroll-margin:${room}px}` +
  `${ringed}[data-ring=within]{outline:none}` +
  `${ringed}[data-ring=within]::after{content:"";position:absolute;inset:0;z-index:1;pointer-events:none;` +
  `border:2px solid ${colors.accent};border-radius:inherit;box-shadow:inset 0 0 0 1px #FFFFFF}`;

document.addEventListener('focusin', ({ target }) => {
  // A tap draws none, and needn't wait until the page is measured.
  if (target instanceof HTMLElement && target.matches(ringed))
    target.dataset['ring'] = isAtEdge(target) ? 'within' : 'around';
});

function isAtEdge(element: HTMLElement): boolean {
  const { left, top, right, bottom } = element.getBoundingClientRect();
  for (let box = element.parentElement; box; box = box.parentElement) {
    if (box !== document.documentElement && getComputedStyle(box).overflow === 'visible') continue;
    const edge = box.getBoundingClientRect();
    if (Math.min(left - edge.left, top - edge.top, edge.right - right, edge.bottom - bottom) < room)
      return true;
  }
  return false;
}
