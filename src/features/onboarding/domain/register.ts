import { trackAnalyticsEvent } from '../../../core/analytics/events';
import { getRuntimePermissionStatus } from '../../../core/device/permissions';
import { OperationFailure } from '../../../core/failure';
import { logError } from '../../../core/logging/logger';
import { failed, successOrNull } from '../../../core/result';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import { joinCircles } from '../../circles/domain/joinCircles';
import { updateProfileInfoAndPublish } from '../../profiles/domain/updateProfileInfoAndPublish';
import { updateProfileImage } from '../../profiles/domain/updateProfilePictures';
import { PhoneVerificationStore } from '../../sign_in/domain/PhoneVerificationStore';
import { signUp } from '../../sign_in/domain/signUp';
import { dayText } from './birthDate';
import type { OnboardingForm } from './OnboardingForm';

type RegisterFailure = OperationFailure<
  'RegisterFailure',
  'notAuthenticated' | 'missingUsername' | 'usernameTaken' | 'aborted'
>;

const registerFailure = (type: RegisterFailure['type'], cause?: unknown): RegisterFailure =>
  new OperationFailure('RegisterFailure', type, cause);

/** The photo of the first attempt, which may have created the account although its response was lost. */
class FirstPhoto {
  value: OnboardingForm['profileImage'];
}

/** Creates an account from the user's answers. Can be called again after a failure. */
export async function register(form: OnboardingForm) {
  const { authentication, username, circleIds, birthDate, profileImage } = form;
  if (!authentication) return failed(registerFailure('notAuthenticated'));
  if (!username) return failed(registerFailure('missingUsername'));
  const firstPhoto = (locate(FirstPhoto).value ??= profileImage);
  const result = await signUp(authentication.user, {
    username,
    displayName: form.displayName,
    ...(birthDate ? { birthDate: dayText(birthDate) } : { age: 0 }),
    countryCode: '',
    languageCodes: [form.language],
    notificationsEnabled: successOrNull(await getRuntimePermissionStatus('notifications')) === 'granted',
    email: '',
    phone: verifiedNumber(),
    profileImageID: profileImage?.id ?? '',
  });
  if ('failure' in result) {
    const { type, cause } = result.failure;
    if (type !== 'aborted')
      trackAnalyticsEvent('Registration Failed', { cause: String(cause), type: 'unknown' });
    return failed(registerFailure(type === 'usernameTaken' || type === 'aborted' ? type : 'unknown', cause));
  }
  // The account exists now, so later failures don't stop the user.
  void joinChosenCircles(circleIds);
  // An earlier attempt may have created the account with a different username and photo.
  if (locate(UserStore).value.user.username !== username) void updateProfileInfoAndPublish({ username });
  if (profileImage && profileImage !== firstPhoto) void updateProfileImage(profileImage);
  return result;
}

/** Apple and Google users may have typed a number without verifying it. */
function verifiedNumber() {
  const { user, phoneNumber } = locate(PhoneVerificationStore).value;
  return user ? phoneNumber : '';
}

async function joinChosenCircles(circleIds: OnboardingForm['circleIds']) {
  const result = await joinCircles(circleIds);
  if ('failure' in result) logError(result.failure, 'joining the circles of the interests');
}
