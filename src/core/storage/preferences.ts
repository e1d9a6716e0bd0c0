import { logError } from '../logging/logger';
import { sharedStorage } from './deviceStorage';

/** Flags of this installation. Once set, a flag stays set. An unreadable flag counts as not set. */
type PreferenceFlag = 'hasUserAgreedToTerms' | 'welcomeScreenShown' | 'BLOCK_SIGN_UP_BY_WRONG_BIRTH_DATE';

export const preferences = {
  isSet(flag: PreferenceFlag): boolean {
    try {
      return sharedStorage.getItem(flag) === 'true';
    } catch (error) {
      logError(error, `reading ${flag}`);
      return false;
    }
  },
  set(flag: PreferenceFlag) {
    try {
      sharedStorage.setItem(flag, 'true');
    } catch (error) {
      logError(error, `setting ${flag}`);
    }
  },
};
