import type { PhoneUser } from '../../../core/device/phoneAuth';
import type { PickedImage } from '../../../core/files/PickedFile';
import type { Id } from '../../../core/paging';
import type { OnboardingScreen } from './onboardingSteps';

/** As the back end and the analytics call them. */
export type Gender = 'male' | 'female' | 'binary' | 'prefer-not-to-say' | 'unknown';

/** What somebody without an account has answered so far. The phone number lies in the `PhoneVerificationStore`. */
export interface OnboardingForm {
  /** Who they are, and on which page they have proven it. Also a member who came by Apple or Google without a number. */
  readonly newcomer?: { readonly user: PhoneUser; readonly provenOn: OnboardingScreen };
  /** A member who types their user name in place of the phone number. */
  readonly isByUsername: boolean;
  /** The last day of the month, since that is all that is asked for. */
  readonly birthDate?: Date;
  readonly gender: Gender;
  readonly interestIds: readonly Id[];
  /** Those that fit the interests. */
  readonly circleIds: readonly Id[];
  readonly displayName: string;
  readonly profileImage?: PickedImage & { readonly id: Id };
  readonly username: string;
  /** The tag of the one chosen, such as "pt". */
  readonly language: string;
}

export const emptyForm: OnboardingForm = {
  isByUsername: false,
  gender: 'unknown',
  interestIds: [],
  circleIds: [],
  displayName: '',
  username: '',
  language: '',
};
