import { trackAnalyticsEvent } from '../../../core/analytics/events';
import type { Id } from '../../../core/paging';
import { success } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import { changeFollowStatus } from '../data/usersRepository';
import { FollowStore } from './FollowStore';

/** Follows or unfollows somebody, shown at once wherever they are. */
export const followUser = (userId: Id, shouldFollow: boolean) =>
  locate(FollowStore).wish(userId, 'follow', {
    draw: () => shouldFollow,
    send: async () => {
      const answer = await changeFollowStatus(userId, shouldFollow);
      if ('failure' in answer) return answer;
      trackAnalyticsEvent(shouldFollow ? 'follow' : 'unFollow');
      return success(undefined);
    },
  });
