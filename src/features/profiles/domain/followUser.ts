import { trackAnalyticsEvent } from '../../../core/analytics/events';
import type { Id } from '../../../core/paging';
import { locate } from '../../../dependency_injection/locator';
import { changeFollowStatus } from '../data/usersRepository';
import { FollowStore } from './FollowStore';

/** Follows or unfollows somebody, shown at once wherever they are. */
export const followUser = (userId: Id, shouldFollow: boolean) =>
  locate(FollowStore).wish(userId, 'follow', {
    draw: () => shouldFollow,
    send: () => changeFollowStatus(userId, shouldFollow),
    onDone: () => trackAnalyticsEvent(shouldFollow ? 'follow' : 'unFollow'),
  });
