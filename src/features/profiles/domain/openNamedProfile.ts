import { successOrNull } from '../../../core/result';
import { getUserIdByName } from '../data/usersRepository';
import { openUserProfile } from './openUserProfile';

/** Links that people share say somebody's user name. One that leads to nobody opens nothing. */
export async function openNamedProfile(username: string) {
  const userId = successOrNull(await getUserIdByName(username));
  if (userId) await openUserProfile(userId);
}
