import { openPageOf } from '../../../core/navigation/navigation';
import { closeSheets } from '../../../core/overlays/overlays';
import type { Id } from '../../../core/paging';
import { profilePageOf } from './profilePageOf';

/** Opens any user's profile, also the signed-in user's own. Closes sheets first. */
export async function openUserProfile(userId: Id) {
  await closeSheets();
  await openPageOf(profilePageOf(userId));
}
