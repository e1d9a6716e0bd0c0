import { setAnalyticsUserProperties } from '../../../core/analytics/events';
import type { Id } from '../../../core/paging';
import { successOrNull } from '../../../core/result';
import { UserStore } from '../../../core/session/UserStore';
import { putAnswer } from '../../../core/state/putAnswer';
import { locate } from '../../../dependency_injection/locator';
import { getMyProfile, getUser, getUserIdByName, getUserStats } from '../data/usersRepository';
import { getContentCounters, getContentStats } from '../data/writingsRepository';
import { publishMyProfile } from './myProfile';
import { PeopleStore } from './PeopleStore';

/** Reads somebody anew for all who show them. */
export const loadUser = (id: Id) => locate(PeopleStore).load(id);

/** The id of whoever has that name: links that people share say no more. */
export const findUser = (username: string) => getUserIdByName(username);

export const loadContentStats = (userId: Id) => getContentStats(userId);
export const loadContentCounters = (userId: Id) => getContentCounters(userId);

/** How many follow somebody, and whom they follow. */
export const loadFollowCounts = (userId: Id) => getUserStats(userId);

/** Reads the signed-in user anew, for all who show them and for the next start. */
export const refreshMyProfile = () => putAnswer(getMyProfile, publishMyProfile);

/** How many follow the signed-in user, and whom they follow; undefined for what can't be had. */
export async function loadMyFollowCounts() {
  const { id } = locate(UserStore).value.user;
  const [stats, me] = await Promise.all([getUserStats(id), getUser(id)]);
  const counts = { followers: successOrNull(me)?.followers, following: successOrNull(stats)?.following };
  setAnalyticsUserProperties({ followers_count: counts.followers, following_count: counts.following });
  return counts;
}
