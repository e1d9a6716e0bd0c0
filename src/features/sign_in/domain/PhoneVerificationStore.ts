import type { PhoneUser, SentCode } from '../../../core/device/phoneAuth';
import { ObservableStore } from '../../../core/state/ObservableStore';
import { defaultCountry, type CountryDialCode } from './countryDialCodes';

/** The proof of one phone number, from typing it to the right code. */
interface PhoneVerification extends SentCode {
  readonly country: CountryDialCode;
  /** As typed, without the dial code. */
  readonly phoneNumber: string;
  readonly sentAt: number;
  /** Once the code was right: it counts only once, so a further attempt to log in goes on from here. */
  readonly user?: PhoneUser;
}

const nothingTyped: PhoneVerification = {
  country: defaultCountry,
  phoneNumber: '',
  verificationId: '',
  code: '',
  isProven: false,
  sentAt: 0,
};

/** Keeps what somebody typed on the way in while they go back and forth. */
export class PhoneVerificationStore extends ObservableStore<PhoneVerification> {
  constructor() {
    super(nothingTyped);
  }

  change(changes: Partial<PhoneVerification>) {
    this.publish({ ...this.value, ...changes });
  }

  clear() {
    this.publish(nothingTyped);
  }
}

type TypedNumber = Pick<PhoneVerification, 'country' | 'phoneNumber'>;

export const fullPhoneNumber = ({ country, phoneNumber }: TypedNumber) => country.dialCode + phoneNumber;

export const isPhoneNumberValid = (number: TypedNumber) =>
  /^\+?\d{8,17}$/.test(fullPhoneNumber(number).replace(/[\s()-]/g, ''));
