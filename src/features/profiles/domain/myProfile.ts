import type { PrivateProfile } from '../../../core/session/privateProfile';
import { saveCurrentUser } from '../../../core/session/storedUser';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';

/** Shows the signed-in user so wherever they are, also after the next start. */
export function publishMyProfile(profile: PrivateProfile) {
  locate(UserStore).publish(profile);
  saveCurrentUser(profile);
}
