import { failureOf } from '../failure';
import { asObject, parseJson } from '../json';
import { logError } from '../logging/logger';
import { failed, success, type Result } from '../result';
import { userStorage } from '../storage/otherTabs';
import { noProfile, parsePrivateProfile, type PrivateProfile } from './privateProfile';

const storageKey = 'users/current_user';
const saveFailure = failureOf('LocalStoreSaveFailure');

/** The user who was signed in when the app was last open; `noProfile` if that can't be read. */
export function readStoredCurrentUser(): PrivateProfile {
  try {
    const text = userStorage.getItem(storageKey);
    if (!text) return noProfile;
    const { profileImageUrl, language, ...stored } = asObject(parseJson(text));
    // Ignore the stored pending steps: the user may have completed them on another device.
    return parsePrivateProfile({ ...stored, profileImage: profileImageUrl, languages: language, meta: {} });
  } catch (error) {
    logError(error, 'reading the stored user');
    return noProfile;
  }
}

type SaveResult = Result<ReturnType<typeof saveFailure>, void>;

/** Stores the user for the next app start. Don't rename the stored keys: later versions of the app read them too. */
export function saveCurrentUser({ user, languages, pendingSteps, ...rest }: PrivateProfile): SaveResult {
  const { profileImage, ...publicData } = user;
  const stored = {
    ...publicData,
    ...rest,
    profileImageUrl: profileImage,
    language: languages,
    meta: { pendingSteps },
  };
  try {
    // Remove the entry instead of storing an empty user: this also works if the storage is full.
    if (user.id) userStorage.setItem(storageKey, JSON.stringify(stored));
    else userStorage.removeItem(storageKey);
    return success(undefined);
  } catch (error) {
    logError(error, 'saving the user');
    return failed(saveFailure(error));
  }
}
