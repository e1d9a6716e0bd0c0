const NEARLY = 0.01;

/** How much of an area shows, from 0 to 1. Positions are rounded on the way, so nearly all of it counts as all. */
export function visibleFraction(visible: number, total: number): number {
  if (total <= NEARLY) return 0;
  const fraction = visible / total;
  if (fraction <= NEARLY) return 0;
  return fraction >= 1 - NEARLY ? 1 : fraction;
}
