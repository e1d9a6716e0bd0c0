import { trackAnalyticsEvent } from '../../../core/analytics/events';
import type { Id } from '../../../core/paging';
import { locate } from '../../../dependency_injection/locator';
import { changeFollowStatus } from '../data/usersRepository';
import { FollowStore } from './FollowStore';

/** Follows or unfollows a user. All pages show it at once. */
export const followUser = (userId: Id, shouldFollow: boolean) =>
  locate(FollowStore).update(userId, 'follow', {
    apply: () => shouldFollow,
    send: () => changeFollowStatus(userId, shouldFollow),
    onDone: () => trackAnalyticsEvent(shouldFollow ? 'follow' : 'unFollow'),
  });
