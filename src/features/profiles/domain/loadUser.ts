import { setAnalyticsUserProperties } from '../../../core/analytics/events';
import type { Id } from '../../../core/paging';
import { successOrNull } from '../../../core/result';
import { UserStore } from '../../../core/session/UserStore';
import { loadIntoStore } from '../../../core/state/loadIntoStore';
import { locate } from '../../../dependency_injection/locator';
import { getMyProfile, getUser, getUserStats } from '../data/usersRepository';
import { publishMyProfile } from './myProfile';
import { PeopleStore } from './PeopleStore';

/** Reloads a user for all views that show them. */
export const loadUser = (id: Id) => locate(PeopleStore).load(id);

/** Finds a user's id by username. Shared links contain only the username. */
export { getUserIdByName } from '../data/usersRepository';

export { getContentCounters, getContentStats } from '../data/userContentRepository';

/** The numbers of a user's followers and of users they follow. */
export { getUserStats } from '../data/usersRepository';

/** Reloads the signed-in user for all views and the next app start. */
export const refreshMyProfile = () => loadIntoStore(getMyProfile, publishMyProfile);

/** Like `getUserStats`, for the signed-in user. A number is undefined if loading it failed. */
export async function loadMyFollowCounts() {
  const { id } = locate(UserStore).value.user;
  const [stats, me] = await Promise.all([getUserStats(id), getUser(id)]);
  const counts = { followers: successOrNull(me)?.followers, following: successOrNull(stats)?.following };
  setAnalyticsUserProperties({ followers_count: counts.followers, following_count: counts.following });
  return counts;
}
