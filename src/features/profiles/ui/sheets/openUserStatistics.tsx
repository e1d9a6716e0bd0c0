import { openSheet } from '../../../../core/overlays/overlays';
import type { Id } from '../../../../core/paging';
import { UserStatisticsSheet } from './UserStatisticsSheet';

/** Tells at a glance who somebody is. */
export const openUserStatistics = (userId: Id) =>
  openSheet<void>((close) => <UserStatisticsSheet userId={userId} onClose={() => close()} />);
