import { sendAgainWhenLost } from '../../../core/graphql/lookWhenLost';
import type { Id } from '../../../core/paging';
import * as repository from '../data/circlesRepository';

/** Joins several at once, before any of them was looked at. Whoever is in one already stays there. */
export const joinCircles = (circleIds: readonly Id[]) =>
  sendAgainWhenLost(() => repository.joinCircles(circleIds));
