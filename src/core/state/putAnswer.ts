import { mapItems, type PaginatedList } from '../paging';
import { mapSuccess, type Result } from '../result';
import { nextMoment, type Moment } from './OptimisticStore';

type Request<Failure, Answer> = () => Promise<Result<Failure, Answer>>;

/** Puts a response into its stores and returns what the caller needs, often an id. */
type Put<Answer, Needed> = (answer: Answer, askedAt: Moment) => Needed;

/** Sends a request and puts its response into stores. A slow response doesn't undo changes made since the request. */
export function putAnswer<Failure, Answer, Needed>(
  request: Request<Failure, Answer>,
  put: Put<Answer, Needed>,
): Promise<Result<Failure, Needed>> {
  const askedAt = nextMoment();
  return mapSuccess(request(), (answer) => put(answer, askedAt));
}

/** Like `putAnswer`, for each item of a page. */
export const putPage = <Failure, Answer, Needed>(
  request: Request<Failure, PaginatedList<Answer>>,
  put: Put<Answer, Needed>,
) => putAnswer(request, (page, askedAt) => mapItems(page, (item) => put(item, askedAt)));
