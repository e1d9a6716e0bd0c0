import type { Id } from '../../../core/paging';
import * as repository from '../data/circlesRepository';

/** Joins several at once, before any of them was looked at. */
export const joinCircles = (circleIds: readonly Id[]) => repository.joinCircles(circleIds);
