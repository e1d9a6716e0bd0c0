import { retryAfterLostResponse } from '../../../core/graphql/lostResponses';
import type { Id } from '../../../core/paging';
import * as repository from '../data/circlesRepository';

/** Joins several circles that aren't loaded yet. Has no effect on those that the user has already joined. */
export const joinCircles = (circleIds: readonly Id[]) =>
  retryAfterLostResponse(() => repository.joinCircles(circleIds));
