import { mapItems, type PaginatedList } from '../paging';
import { mapSuccess, type Result } from '../result';
import { nextMoment, type Moment } from './OptimisticStore';

type Request<Failure, Answer> = () => Promise<Result<Failure, Answer>>;

/** Puts an answer into the stores that it belongs to, and says what its reader needs: often an id. */
type Put<Answer, Needed> = (answer: Answer, askedAt: Moment) => Needed;

/** Runs a request whose answer goes into stores. It counts as old as the question, so a slow one never undoes a tap. */
export function putAnswer<Failure, Answer, Needed>(
  request: Request<Failure, Answer>,
  put: Put<Answer, Needed>,
): Promise<Result<Failure, Needed>> {
  const askedAt = nextMoment();
  return mapSuccess(request(), (answer) => put(answer, askedAt));
}

/** The same for a page of a list, item by item. */
export const putPage = <Failure, Answer, Needed>(
  request: Request<Failure, PaginatedList<Answer>>,
  put: Put<Answer, Needed>,
) => putAnswer(request, (page, askedAt) => mapItems(page, (item) => put(item, askedAt)));
