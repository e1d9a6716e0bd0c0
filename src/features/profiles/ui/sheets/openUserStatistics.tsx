import { openSheet } from '../../../../core/overlays/overlays';
import type { Id } from '../../../../core/paging';
import { UserStatisticsSheet } from './UserStatisticsSheet';

/** Opens a sheet with a short overview of a user. */
export const openUserStatistics = (userId: Id) =>
  openSheet<void>((close) => <UserStatisticsSheet userId={userId} onClose={() => close()} />);
