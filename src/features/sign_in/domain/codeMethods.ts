import { withNonBreakingSpaces } from 'ombrel_ui_components/src/text/withNonBreakingSpaces';
import { locate } from '../../../dependency_injection/locator';
import { OnboardingCoordinator } from '../../onboarding/domain/OnboardingCoordinator';
import { logInWithPhone } from './logIn';
import { logInWithUsername, requestCodeForUsernameLogin } from './logInWithUsername';
import { PhoneVerificationStore, splitAtDialCode } from './PhoneVerificationStore';
import { requestPhoneCode } from './requestPhoneCode';
import { UsernameSignInStore } from './UsernameSignInStore';

const getPhoneCodeMethod = () => {
  const details = locate(PhoneVerificationStore);
  return {
    method: 'phone',
    details,
    sentTo: withNonBreakingSpaces(splitAtDialCode(details.value).join(' ')),
    isEmail: false,
    /** Some phones verify the number automatically, before the user types a code. */
    isVerified: () => details.value.isVerified,
    request: requestPhoneCode,
    logIn() {
      const { authentication } = locate(OnboardingCoordinator).form;
      return logInWithPhone(authentication?.authenticatedOn === 'methods' ? authentication.user : undefined);
    },
  } as const;
};

const getUsernameCodeMethod = () => {
  const details = locate(UsernameSignInStore);
  return {
    method: 'username',
    details,
    sentTo: details.value.maskedIdentifier,
    isEmail: details.value.signInMethod === 'EMAIL',
    isVerified: () => false,
    request: requestCodeForUsernameLogin,
    logIn: logInWithUsername,
  } as const;
};

/** How the current verification code is requested and used: by phone number or by username. */
export const getCurrentCodeMethod = () =>
  locate(OnboardingCoordinator).form.isByUsername ? getUsernameCodeMethod() : getPhoneCodeMethod();
