import { openPageOf } from '../../../core/navigation/navigation';
import { closeSheets } from '../../../core/overlays/overlays';
import type { Id } from '../../../core/paging';
import { profilePageOf } from './profilePageOf';

/** The profile of whoever was tapped, which may be one's own. A sheet that leads there closes first. */
export async function openUserProfile(userId: Id) {
  await closeSheets();
  await openPageOf(profilePageOf(userId));
}
