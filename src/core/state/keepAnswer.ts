import { mapItems, type PaginatedList } from '../paging';
import { mapSuccess, type Result } from '../result';
import { nextMoment, type Moment } from './OptimisticStore';

type Request<Failure, Answer> = () => Promise<Result<Failure, Answer>>;

/** Puts an answer into the stores that it belongs to, and says what its reader needs: often an id. */
type Keep<Answer, Kept> = (answer: Answer, askedAt: Moment) => Kept;

/** Runs a request whose answer goes into stores. It counts as old as the question, so a slow one never undoes a tap. */
export function keepAnswer<Failure, Answer, Kept>(
  request: Request<Failure, Answer>,
  keep: Keep<Answer, Kept>,
): Promise<Result<Failure, Kept>> {
  const askedAt = nextMoment();
  return mapSuccess(request(), (answer) => keep(answer, askedAt));
}

/** The same for a page of a list, item by item. */
export const keepPage = <Failure, Answer, Kept>(
  request: Request<Failure, PaginatedList<Answer>>,
  keep: Keep<Answer, Kept>,
) => keepAnswer(request, (page, askedAt) => mapItems(page, (item) => keep(item, askedAt)));
