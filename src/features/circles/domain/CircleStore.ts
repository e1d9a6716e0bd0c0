import type { Id, PaginatedList } from '../../../core/paging';
import { mapSuccess, type Result } from '../../../core/result';
import { momentOfAsking, OptimisticStore } from '../../../core/state/OptimisticStore';
import { locate } from '../../../dependency_injection/locator';
import type { Circle } from './circle';

/** Every circle that has come in, also with a post: whoever shows one sees at once that it was joined. */
export class CircleStore extends OptimisticStore<Circle> {}

/** Runs a request for a list of circles; the store gets the circles, the caller their ids. */
export async function keepCircles<Failure>(
  request: () => Promise<Result<Failure, PaginatedList<Circle>>>,
): Promise<Result<Failure, PaginatedList<Id>>> {
  const askedAt = momentOfAsking();
  return mapSuccess(request(), (page) => {
    for (const circle of page.items) locate(CircleStore).put(circle.id, circle, askedAt);
    return { ...page, items: page.items.map(({ id }) => id) };
  });
}
