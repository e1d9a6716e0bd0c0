import { openPage } from '../../../core/navigation/navigation';
import { closeSheets } from '../../../core/overlays/overlays';
import type { Id } from '../../../core/paging';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import { openPrivateProfile } from './openPrivateProfile';

/** The profile of whoever was tapped, which may be one's own. A sheet that leads there closes first. */
export async function openUserProfile(userId: Id) {
  await closeSheets();
  if (userId === locate(UserStore).value.user.id) await openPrivateProfile();
  else await openPage('PublicProfile', { userId });
}
