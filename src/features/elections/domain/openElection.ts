import { openPage } from '../../../core/navigation/navigation';
import type { Id } from '../../../core/paging';

/** Opens the results of a circle's election, where members can also vote. */
export const openElection = (circleId: Id) => openPage('DirectorElection', { circleId });
