import { failureOf } from '../failure';
import { asObject, parseJson, readText, readTexts } from '../json';
import { logError } from '../logging/logger';
import { failed, success, type Result } from '../result';
import { personalStorage } from '../storage/deviceStorage';
import { noProfile, parsePrivateProfile, type PrivateProfile } from './privateProfile';

const key = 'users/current_user';
const readFailure = failureOf('LocalStoreReadFailure');
const saveFailure = failureOf('LocalStoreSaveFailure');

/** The user who was signed in when the app was last open. An entry that can't be read is dropped, or each start would fail. */
export function readStoredCurrentUser(): Result<ReturnType<typeof readFailure>, PrivateProfile> {
  try {
    const text = personalStorage.getItem(key);
    if (!text) return success(noProfile);
    const json = parseJson(text);
    if (typeof json !== 'object' || json === null) throw new Error('the stored user is no object');
    return success(userFromJson(json));
  } catch (error) {
    logError(error, 'reading the stored user');
    personalStorage.removeItem(key);
    return failed(readFailure(error));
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

function userFromJson(json: object): PrivateProfile {
  const stored = asObject(json);
  return parsePrivateProfile({
    ...stored,
    profileImage: readText(stored, 'profileImageUrl'),
    languages: readTexts(stored, 'language'),
    // Steps may have been done on another device since.
    meta: undefined,
  });
}
