import type { AuthenticatedUser } from '../../../core/device/phoneAuth';
import type { PickedImage } from '../../../core/files/PickedFile';
import type { Id } from '../../../core/paging';
import type { OnboardingScreen } from './onboardingFlow';

/** The names that the back end and the analytics use. */
export type Gender = 'male' | 'female' | 'binary' | 'prefer-not-to-say' | 'unknown';

/** The answers that a new user has given so far. Their phone number is in the `PhoneVerificationStore`. */
export interface OnboardingForm {
  /**
   * The authenticated user, and the page where they authenticated. Also set for existing members who sign in with Apple
   * or Google.
   */
  readonly authentication?: { readonly user: AuthenticatedUser; readonly authenticatedOn: OnboardingScreen };
  /** True if a member signs in with their username instead of their phone number. */
  readonly isByUsername: boolean;
  /** The last day of the month, because only month and year are asked for. */
  readonly birthDate?: Date;
  readonly gender: Gender;
  readonly interestIds: readonly Id[];
  /** The circles that match the interests. */
  readonly circleIds: readonly Id[];
  readonly displayName: string;
  readonly profileImage?: PickedImage & { readonly id: Id };
  readonly username: string;
  /** The language tag, such as "pt". */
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
