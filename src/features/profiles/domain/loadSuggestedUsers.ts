import { firstPage } from '../../../core/paging';
import { putPage } from '../../../core/state/putAnswer';
import { locate } from '../../../dependency_injection/locator';
import { getRecommendedUsers } from '../data/usersRepository';
import { FollowStore } from './FollowStore';

/** Suggests users to a new member, none of whom they follow yet. */
export const loadSuggestedUsers = () =>
  putPage(
    () => getRecommendedUsers('FollowDuringOnboardingStep2', firstPage()),
    (user, askedAt) => {
      locate(FollowStore).put(user.id, false, askedAt);
      return user;
    },
  );
