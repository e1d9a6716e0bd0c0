import type { PrivateProfile } from '../../../core/session/privateProfile';
import { saveCurrentUser } from '../../../core/session/storedUser';
import { UserStore } from '../../../core/session/UserStore';
import { nextMoment, type Moment } from '../../../core/state/OptimisticStore';
import { locate } from '../../../dependency_injection/locator';

let knownSince: Moment = 0;

/** Shows the signed-in user so wherever they are, also after the next start. A slow answer undoes no later change. */
export function publishMyProfile(profile: PrivateProfile, askedAt = nextMoment()) {
  if (askedAt < knownSince) return;
  knownSince = askedAt;
  locate(UserStore).publish(profile);
  saveCurrentUser(profile);
}
