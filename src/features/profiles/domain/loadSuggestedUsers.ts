import { firstPage } from '../../../core/paging';
import { loadPageIntoStore } from '../../../core/state/loadIntoStore';
import { locate } from '../../../dependency_injection/locator';
import { getRecommendedUsers } from '../data/usersRepository';
import { FollowStore } from './FollowStore';

/** Suggests users to a new member, none of whom they follow yet. */
export const loadSuggestedUsers = () =>
  loadPageIntoStore(
    () => getRecommendedUsers('FollowDuringOnboardingStep2', firstPage()),
    (user, requestedAt) => {
      locate(FollowStore).put(user.id, false, requestedAt);
      return user;
    },
  );
