import { sendAgainWhenLost } from '../../../core/graphql/lookWhenLost';
import type { Id } from '../../../core/paging';
import * as repository from '../data/circlesRepository';

/** Joins several circles that aren't loaded yet. Has no effect on those that the user has already joined. */
export const joinCircles = (circleIds: readonly Id[]) =>
  sendAgainWhenLost(() => repository.joinCircles(circleIds));
