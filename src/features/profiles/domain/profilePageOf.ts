import type { PageToOpen } from '../../../core/navigation/pages';
import type { Id } from '../../../core/paging';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';

/** The page for any user, also the signed-in one. `userId` is "" if a link contains only the username. */
export function profilePageOf(userId: Id, username?: string): PageToOpen {
  const me = locate(UserStore).value.user;
  const isMe = userId ? userId === me.id : username === me.username;
  return isMe ? { name: 'PrivateProfile' } : { name: 'PublicProfile', params: { userId, username } };
}
