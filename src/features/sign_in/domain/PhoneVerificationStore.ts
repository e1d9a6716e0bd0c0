import type { PhoneUser, SentCode } from '../../../core/device/phoneAuth';
import { KeptTexts } from '../../../core/session/KeptTexts';
import { ObservableStore } from '../../../core/state/ObservableStore';
import { locate } from '../../../dependency_injection/locator';
import { countryDialCodes, defaultCountry, type CountryDialCode } from './countryDialCodes';

/** The proof of one phone number, from typing it to the right code. */
interface PhoneVerification extends SentCode {
  readonly country: CountryDialCode;
  /** As typed, without the dial code. */
  readonly phoneNumber: string;
  readonly sentAt: number;
  /** Once the code was right: it counts only once, so a further attempt to log in goes on from here. */
  readonly user?: PhoneUser;
  /** The newest request for a code. An answer to an earlier one comes too late. */
  readonly request?: symbol;
}

const nothingSent = {
  verificationId: '',
  code: '',
  isProven: false,
  sentAt: 0,
  user: undefined,
  request: undefined,
};

/** There are two called Congo. */
const nameInFull = ({ name, dialCode }: CountryDialCode) => `${name} ${dialCode}`;

/** Keeps what somebody typed on the way in while they go back and forth. */
export class PhoneVerificationStore extends ObservableStore<PhoneVerification> {
  readonly #texts = locate(KeptTexts);

  constructor() {
    const { at } = locate(KeptTexts);
    const country = countryDialCodes().find((one) => nameInFull(one) === at('country')) ?? defaultCountry;
    super({ country, phoneNumber: at('mobile number'), ...nothingSent });
  }

  /** What proves one number proves no other. */
  typeNumber(number: TypedNumber) {
    this.#texts.keep('country', nameInFull(number.country));
    this.#texts.keep('mobile number', number.phoneNumber);
    this.publish({ ...number, ...nothingSent });
  }
}

export type TypedNumber = Pick<PhoneVerification, 'country' | 'phoneNumber'>;

/**
 * The dial code that counts, and the rest. Some countries have an area code of their own under +1, and some have two:
 * people type it with the other seven digits, and many begin with the 1, which no area code does.
 */
export function splitAtDialCode({ country: { dialCode }, phoneNumber }: TypedNumber): [string, string] {
  const digits = phoneNumber.replace(/\D/g, '');
  if (!/^\+1(\d{3})?$/.test(dialCode) || !/^1?\d{10}$/.test(digits)) return [dialCode, phoneNumber];
  return ['+1', digits.length === 11 ? phoneNumber.replace(/^[\s(]*1[\s)-]*/, '') : phoneNumber];
}

export const fullPhoneNumber = (number: TypedNumber) => splitAtDialCode(number).join('');

export const isPhoneNumberValid = (number: TypedNumber) =>
  /^\+?\d{8,17}$/.test(fullPhoneNumber(number).replace(/[\s()-]/g, ''));
