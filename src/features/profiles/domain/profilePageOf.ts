import type { PageToOpen } from '../../../core/navigation/pages';
import type { Id } from '../../../core/paging';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';

/** One's own profile, or that of somebody else, whom a link may know by their name only. */
export function profilePageOf(userId: Id, username?: string): PageToOpen {
  const me = locate(UserStore).value.user;
  const isMe = userId ? userId === me.id : username === me.username;
  return isMe ? { name: 'PrivateProfile' } : { name: 'PublicProfile', params: { userId, username } };
}
