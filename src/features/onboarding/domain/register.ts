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
  'notAuthenticated' | 'missingUsername' | 'usernameTaken' | 'left'
>;

const registerFailure = (type: RegisterFailure['type'], cause?: unknown): RegisterFailure =>
  new OperationFailure('RegisterFailure', type, cause);

/** The photo of the first try. That may have made the account, though nobody heard of it. */
class FirstPhoto {
  value: OnboardingForm['profileImage'];
}

/** Makes an account of what somebody has answered. After a failure it can simply be called again. */
export async function register(form: OnboardingForm) {
  const { newcomer, username, circleIds, birthDate, profileImage } = form;
  if (!newcomer) return failed(registerFailure('notAuthenticated'));
  if (!username) return failed(registerFailure('missingUsername'));
  const firstPhoto = (locate(FirstPhoto).value ??= profileImage);
  const signedUp = await signUp(newcomer.user, {
    username,
    displayName: form.displayName,
    ...(birthDate ? { birthDate: dayText(birthDate) } : { age: 0 }),
    countryCode: '',
    languageCodes: [form.language],
    notificationsEnabled: successOrNull(await getRuntimePermissionStatus('notifications')) === 'granted',
    email: '',
    phone: provenNumber(),
    profileImageID: profileImage?.id ?? '',
  });
  if ('failure' in signedUp) {
    const { type, cause } = signedUp.failure;
    if (type !== 'left')
      trackAnalyticsEvent('Registration Failed', { cause: String(cause), type: 'unknown' });
    return failed(registerFailure(type === 'usernameTaken' || type === 'left' ? type : 'unknown', cause));
  }
  // From here on there is an account, so nothing that fails keeps anybody from going on.
  void joinChosenCircles(circleIds);
  // An earlier try may have made it, under the name and with the photo of then.
  if (locate(UserStore).value.user.username !== username) void updateProfileInfoAndPublish({ username });
  if (profileImage && profileImage !== firstPhoto) void updateProfileImage(profileImage);
  return signedUp;
}

/** Whoever came by Apple or Google may have typed one and left it out after all. */
function provenNumber() {
  const { user, phoneNumber } = locate(PhoneVerificationStore).value;
  return user ? phoneNumber : '';
}

async function joinChosenCircles(circleIds: OnboardingForm['circleIds']) {
  const joined = await joinCircles(circleIds);
  if ('failure' in joined) logError(joined.failure, 'joining the circles of the interests');
}
