import type { Id } from '../../../core/paging';
import { OptimisticStore, type Moment } from '../../../core/state/OptimisticStore';
import { putAnswer } from '../../../core/state/putAnswer';
import { useStoredItem } from '../../../core/state/useStoredItem';
import { locate } from '../../../dependency_injection/locator';
import { getCircle } from '../data/circlesRepository';
import type { Circle } from './circle';

/** All loaded circles, including those loaded with a post. Joining a circle updates every view that shows it. */
export class CircleStore extends OptimisticStore<Circle> {
  readonly load = (id: Id) => putAnswer(() => getCircle(id), putCircle);
}

export const useCircle = (id: Id) => useStoredItem(locate(CircleStore), id);

export function putCircle(circle: Circle, askedAt: Moment): Id {
  locate(CircleStore).put(circle.id, circle, askedAt);
  return circle.id;
}
