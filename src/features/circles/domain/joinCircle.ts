import type { Id } from '../../../core/paging';
import { successOrNull } from '../../../core/result';
import { momentOfAsking } from '../../../core/state/OptimisticStore';
import { locate } from '../../../dependency_injection/locator';
import { getCircle, joinCircles } from '../data/circlesRepository';
import { trackCircleEvent } from './circleEvents';
import { CircleStore } from './CircleStore';

/** Joins, and shows it at once wherever the circle is shown. */
export async function joinCircle(circleId: Id) {
  const circles = locate(CircleStore);
  const joined = await circles.wish(circleId, 'joined', {
    draw: (circle) => ({ ...circle, iJoined: true }),
    send: () => joinCircles([circleId]),
  });
  if (successOrNull(joined) === 'fulfilled') {
    trackCircleEvent('Circle Joined', circles.get(circleId) ?? { id: circleId });
    // A member has a role and rights that only the back end knows. The join stands, whether they can be read or not.
    void loadCircle(circleId);
  }
  return joined;
}

/** Reads one circle anew for all who show it. */
export async function loadCircle(circleId: Id) {
  const askedAt = momentOfAsking();
  const circle = await getCircle(circleId);
  if ('value' in circle) locate(CircleStore).put(circleId, circle.value, askedAt);
  return circle;
}
