import type { PrivateProfile } from '../../../core/session/privateProfile';
import { saveCurrentUser } from '../../../core/session/storedUser';
import { UserStore } from '../../../core/session/UserStore';
import { nextLogicalTime, type LogicalTime } from '../../../core/state/OptimisticStore';
import { locate } from '../../../dependency_injection/locator';

let lastRequestTime: LogicalTime = 0;

/** Updates the signed-in user in all views, and stores them for the next app start. Ignores stale responses. */
export function publishMyProfile(profile: PrivateProfile, requestedAt = nextLogicalTime()) {
  if (requestedAt < lastRequestTime) return;
  lastRequestTime = requestedAt;
  locate(UserStore).publish(profile);
  saveCurrentUser(profile);
}
