import type { Id } from '../../../core/paging';
import { successOrNull } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import { joinCircles } from '../data/circlesRepository';
import { trackCircleEvent } from './circleEvents';
import { CircleStore } from './CircleStore';
import { loadCircle } from './loadCircles';
import { withMembership } from './withMembership';

/**
 * Joins, and shows it at once wherever the circle is shown. What only members see is there once the back end has agreed,
 * and what they may do when this ends.
 */
export async function joinCircle(circleId: Id) {
  const circles = locate(CircleStore);
  const joined = await circles.wish(circleId, 'joined', {
    draw: (circle) => withMembership(circle, true),
    send: () => joinCircles([circleId]),
    waits: circles.get(circleId)?.visibility === 'PRIVATE',
  });
  if (successOrNull(joined) === 'fulfilled') {
    trackCircleEvent('Circle Joined', circles.get(circleId) ?? { id: circleId });
    // A member has a role and rights that only the back end knows. The join stands, whether they can be read or not.
    await loadCircle(circleId);
  }
  return joined;
}
