import { failureOf } from '../failure';
import { asObject, parseJson } from '../json';
import { logError } from '../logging/logger';
import { failed, success, type Result } from '../result';
import { userStorage } from '../storage/otherTabs';
import { noProfile, parsePrivateProfile, type PrivateProfile } from './privateProfile';

const key = 'users/current_user';
const saveFailure = failureOf('LocalStoreSaveFailure');

/** Who was signed in when the app was last open; nobody when that can't be read. */
export function readStoredCurrentUser(): PrivateProfile {
  try {
    const text = userStorage.getItem(key);
    if (!text) return noProfile;
    const { profileImageUrl, language, ...stored } = asObject(parseJson(text));
    // Pending steps aren't read again: they may be done elsewhere by then.
    return parsePrivateProfile({ ...stored, profileImage: profileImageUrl, languages: language, meta: {} });
  } catch (error) {
    logError(error, 'reading the stored user');
    return noProfile;
  }
}

type Saved = Result<ReturnType<typeof saveFailure>, void>;

/** Later versions read what this one has stored, so its keys stay, whatever the fields are called by then. */
export function saveCurrentUser({ user, languages, pendingSteps, ...rest }: PrivateProfile): Saved {
  const { profileImage, ...face } = user;
  const stored = {
    ...face,
    ...rest,
    profileImageUrl: profileImage,
    language: languages,
    meta: { pendingSteps },
  };
  try {
    // Removing works on a full disk too: nothing of whoever has signed out stays.
    if (user.id) userStorage.setItem(key, JSON.stringify(stored));
    else userStorage.removeItem(key);
    return success(undefined);
  } catch (error) {
    logError(error, 'saving the user');
    return failed(saveFailure(error));
  }
}
