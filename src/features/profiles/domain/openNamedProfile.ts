import { successOrNull } from '../../../core/result';
import { getUserIdByName } from '../data/usersRepository';
import { openUserProfile } from './openUserProfile';

/** Links that people share say somebody's user name. Answers whether there is somebody. */
export async function openNamedProfile(username: string) {
  const userId = successOrNull(await getUserIdByName(username));
  if (!userId) return false;
  await openUserProfile(userId);
  return true;
}
