import type { Id } from '../../../core/paging';
import { successOrNull } from '../../../core/result';
import { ChangeSignal } from '../../../core/state/ChangeSignal';
import { locate } from '../../../dependency_injection/locator';
import { joinCircles } from '../data/circlesRepository';
import { trackCircleEvent } from './circleEvents';
import { CircleStore } from './CircleStore';
import { loadCircle } from './loadCircles';
import { withMembership } from './withMembership';

/** Changes when the user has joined a circle. */
export const joinedCircles = new ChangeSignal();

/**
 * Joins a circle optimistically. For a private circle, the join shows only once the back end has confirmed it. Resolves
 * after the new member's rights have loaded.
 */
export async function joinCircle(circleId: Id) {
  const circles = locate(CircleStore);
  const result = await circles.update(circleId, 'joined', {
    apply: (circle) => withMembership(circle, true),
    send: () => joinCircles([circleId]),
    waitForResponse: circles.get(circleId)?.visibility === 'PRIVATE',
  });
  if (successOrNull(result) === 'fulfilled') {
    joinedCircles.report();
    trackCircleEvent('Circle Joined', circles.get(circleId) ?? { id: circleId });
    // Load the new member's role and rights. If this fails, the user has joined anyway.
    await loadCircle(circleId);
  }
  return result;
}
