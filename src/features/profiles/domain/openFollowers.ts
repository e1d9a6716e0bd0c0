import { openPage } from '../../../core/navigation/navigation';
import type { Id } from '../../../core/paging';

export const openFollowers = (userId: Id) => openPage('Followers', { userId });
