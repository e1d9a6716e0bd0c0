import type { AuthenticatedUser, SentCode } from '../../../core/device/phoneAuth';
import { DraftTexts } from '../../../core/session/DraftTexts';
import { ObservableStore } from '../../../core/state/ObservableStore';
import { locate } from '../../../dependency_injection/locator';
import { countryDialCodes, defaultCountry, type CountryDialCode } from './countryDialCodes';

/** The verification of one phone number, from typing it to the correct code. */
interface PhoneVerification extends SentCode {
  readonly country: CountryDialCode;
  /** As typed, without the dial code. */
  readonly phoneNumber: string;
  readonly sentAt: number;
  /** Set after a correct code, which works only once. Another login attempt reuses this user. */
  readonly user?: AuthenticatedUser;
  /** The latest request for a code. Responses to earlier ones are ignored. */
  readonly request?: symbol;
}

const noVerification = {
  verificationId: '',
  code: '',
  isVerified: false,
  sentAt: 0,
  user: undefined,
  request: undefined,
};

/** Two countries are called Congo. */
const uniqueNameOf = ({ name, dialCode }: CountryDialCode) => `${name} ${dialCode}`;

/** Keeps the phone number and its verification while the user goes back and forth. */
export class PhoneVerificationStore extends ObservableStore<PhoneVerification> {
  readonly #texts = locate(DraftTexts);

  constructor() {
    const { get } = locate(DraftTexts);
    const country =
      countryDialCodes().find((country) => uniqueNameOf(country) === get('country')) ?? defaultCountry;
    super({ country, phoneNumber: get('mobile number'), ...noVerification });
  }

  /** Discards the verification of the previous number. */
  setNumber(number: TypedNumber) {
    this.#texts.save('country', uniqueNameOf(number.country));
    this.#texts.save('mobile number', number.phoneNumber);
    this.publish({ ...number, ...noVerification });
  }
}

export type TypedNumber = Pick<PhoneVerification, 'country' | 'phoneNumber'>;

/**
 * Returns the dial code and the rest of the number. Some dial codes include an area code, such as +1787 for Puerto
 * Rico. If the typed number has its own area code, returns only +1 as the dial code. Omits a leading 1 in the number:
 * no area code starts with it.
 */
export function splitAtDialCode({ country: { dialCode }, phoneNumber }: TypedNumber): [string, string] {
  const digits = phoneNumber.replace(/\D/g, '');
  if (!/^\+1(\d{3})?$/.test(dialCode) || !/^1?\d{10}$/.test(digits)) return [dialCode, phoneNumber];
  return ['+1', digits.length === 11 ? phoneNumber.replace(/^[\s(]*1[\s)-]*/, '') : phoneNumber];
}

export const fullPhoneNumber = (number: TypedNumber) => splitAtDialCode(number).join('');

export const isPhoneNumberValid = (number: TypedNumber) =>
  /^\+?\d{8,17}$/.test(fullPhoneNumber(number).replace(/[\s()-]/g, ''));
