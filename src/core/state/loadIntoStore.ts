import { mapItems, type PaginatedList } from '../paging';
import { mapSuccess, type Result } from '../result';
import { nextLogicalTime, type LogicalTime } from './OptimisticStore';

type Request<Failure, Answer> = () => Promise<Result<Failure, Answer>>;

/** Puts a response into its stores and returns what the caller needs, often an id. */
type Put<Answer, Needed> = (answer: Answer, requestedAt: LogicalTime) => Needed;

/** Sends a request and puts its response into stores. A slow response doesn't undo changes made since the request. */
export function loadIntoStore<Failure, Answer, Needed>(
  request: Request<Failure, Answer>,
  put: Put<Answer, Needed>,
): Promise<Result<Failure, Needed>> {
  const requestedAt = nextLogicalTime();
  return mapSuccess(request(), (answer) => put(answer, requestedAt));
}

/** Like `loadIntoStore`, for each item of a page. */
export const loadPageIntoStore = <Failure, Answer, Needed>(
  request: Request<Failure, PaginatedList<Answer>>,
  put: Put<Answer, Needed>,
) => loadIntoStore(request, (page, requestedAt) => mapItems(page, (item) => put(item, requestedAt)));
