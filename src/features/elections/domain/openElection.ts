import { openPage } from '../../../core/navigation/navigation';
import type { Id } from '../../../core/paging';

/** How a circle's election stands, and the way to vote. */
export const openElection = (circleId: Id) => openPage('DirectorElection', { circleId });
