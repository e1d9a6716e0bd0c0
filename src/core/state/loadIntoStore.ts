import { mapItems, type PaginatedList } from '../paging';
import { mapSuccess, type Result } from '../result';
import { nextLogicalTime, type LogicalTime } from './OptimisticStore';

type Request<Failure, Response> = () => Promise<Result<Failure, Response>>;

/** Puts a response into its stores and returns what the caller needs, often an id. */
type Put<Response, Needed> = (response: Response, requestedAt: LogicalTime) => Needed;

/** Sends a request and puts its response into stores. A late response doesn't undo changes made since the request. */
export function loadIntoStore<Failure, Response, Needed>(
  request: Request<Failure, Response>,
  put: Put<Response, Needed>,
): Promise<Result<Failure, Needed>> {
  const requestedAt = nextLogicalTime();
  return mapSuccess(request(), (response) => put(response, requestedAt));
}

/** Like `loadIntoStore`, for each item of a page. */
export const loadPageIntoStore = <Failure, ResponseItem, Needed>(
  request: Request<Failure, PaginatedList<ResponseItem>>,
  put: Put<ResponseItem, Needed>,
) => loadIntoStore(request, (page, requestedAt) => mapItems(page, (item) => put(item, requestedAt)));
