import type { PrivateProfile } from '../../../core/session/privateProfile';
import { saveCurrentUser } from '../../../core/session/storedUser';
import { UserStore } from '../../../core/session/UserStore';
import { nextMoment, type Moment } from '../../../core/state/OptimisticStore';
import { locate } from '../../../dependency_injection/locator';

let knownSince: Moment = 0;

/** Updates the signed-in user in all views, and stores them for the next app start. Ignores stale responses. */
export function publishMyProfile(profile: PrivateProfile, askedAt = nextMoment()) {
  if (askedAt < knownSince) return;
  knownSince = askedAt;
  locate(UserStore).publish(profile);
  saveCurrentUser(profile);
}
