import { failureOf } from '../failure';
import { asObject, parseJson } from '../json';
import { logError } from '../logging/logger';
import { failed, success, type Result } from '../result';
import { personalStorage } from '../storage/deviceStorage';
import { noProfile, parsePrivateProfile, type PrivateProfile } from './privateProfile';

const key = 'users/current_user';
const saveFailure = failureOf('LocalStoreSaveFailure');

/** Who was signed in when the app was last open; nobody when that can't be read. */
export function readStoredCurrentUser(): PrivateProfile {
  try {
    const text = personalStorage.getItem(key);
    return text ? parsePrivateProfile(asObject(parseJson(text))) : noProfile;
  } catch (error) {
    logError(error, 'reading the stored user');
    return noProfile;
  }
}

type Saved = Result<ReturnType<typeof saveFailure>, void>;

/** In the form of the back end's answers. Pending steps aren't read again: they may be done elsewhere by then. */
export function saveCurrentUser({ user, ...rest }: PrivateProfile): Saved {
  try {
    personalStorage.setItem(key, JSON.stringify({ ...user, ...rest }));
    return success(undefined);
  } catch (error) {
    logError(error, 'saving the user');
    return failed(saveFailure(error));
  }
}
