import type { Id } from '../../../core/paging';
import { OptimisticStore, type LogicalTime } from '../../../core/state/OptimisticStore';
import { loadIntoStore } from '../../../core/state/loadIntoStore';
import { useStoredItem } from '../../../core/state/useStoredItem';
import { locate } from '../../../dependency_injection/locator';
import { getCircle } from '../data/circlesRepository';
import type { Circle } from './circle';

/** All loaded circles, including those loaded with a post. Joining a circle updates every view that shows it. */
export class CircleStore extends OptimisticStore<Circle> {
  readonly load = (id: Id) => loadIntoStore(() => getCircle(id), putCircle);
}

export const useCircle = (id: Id) => useStoredItem(locate(CircleStore), id);

export function putCircle(circle: Circle, requestedAt: LogicalTime): Id {
  locate(CircleStore).put(circle.id, circle, requestedAt);
  return circle.id;
}
