import { failureOf } from '../failure';
import { asObject, parseJson, readText, readTexts, type JsonObject } from '../json';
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
    return text ? userFromJson(asObject(parseJson(text))) : noProfile;
  } catch (error) {
    logError(error, 'reading the stored user');
    return noProfile;
  }
}

export function saveCurrentUser(profile: PrivateProfile): Result<ReturnType<typeof saveFailure>, void> {
  try {
    personalStorage.setItem(key, JSON.stringify(currentUserToJson(profile)));
    return success(undefined);
  } catch (error) {
    logError(error, 'saving the user');
    return failed(saveFailure(error));
  }
}

const currentUserToJson = ({ user, languages, pendingSteps, ...rest }: PrivateProfile) => {
  const { profileImage, ...face } = user;
  return { ...face, profileImageUrl: profileImage, ...rest, language: languages, meta: { pendingSteps } };
};

const userFromJson = (stored: JsonObject) =>
  parsePrivateProfile({
    ...stored,
    profileImage: readText(stored, 'profileImageUrl'),
    languages: readTexts(stored, 'language'),
    // Steps may have been done on another device since.
    meta: undefined,
  });
