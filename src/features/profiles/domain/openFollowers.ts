import { openPage } from '../../../core/navigation/navigation';
import type { Id } from '../../../core/paging';

/** Who follows somebody. */
export const openFollowers = (userId: Id) => openPage('Followers', { userId });
