import { countryDialCodes, type CountryDialCode } from './countryDialCodes';
import type { TypedNumber } from './PhoneVerificationStore';

/** Invisible text direction marks, which address books put around phone numbers. */
const unseen = /[\u200E\u200F\u202A-\u202E\u2066-\u2069]/g;

/** Of the countries that share a dial code, these have the most numbers. */
const largest = [
  'United States',
  'United Kingdom',
  'Norway',
  'Finland',
  'Russia',
  'Reunion',
  'Norfolk Island',
];

/** Splits a pasted number such as "+52 55 1234 5678" into country and rest. The chosen country stays if it fits. */
export function parsePhoneNumberInput(text: string, chosen: CountryDialCode): TypedNumber {
  const typed = text.replace(unseen, '').trimStart();
  const country =
    typed.startsWith('+') && [chosen, ...countriesOf(typed)].find((one) => startOf(one).test(typed));
  return country
    ? { country, phoneNumber: typed.replace(startOf(country), '') }
    : { country: chosen, phoneNumber: typed };
}

/** The longest dial code first, so that "+1 787" is Puerto Rico and not the United States. */
function countriesOf(typed: string): readonly CountryDialCode[] {
  const rank = ({ name, dialCode }: CountryDialCode) =>
    dialCode.length * 2 + (largest.includes(name) ? 1 : 0);
  return countryDialCodes()
    .filter((country) => startOf(country).test(typed))
    .sort((one, other) => rank(other) - rank(one));
}

/** Matches a dial code as users write it, such as "+1 (787) " for "+1787". */
const startOf = ({ dialCode }: CountryDialCode) =>
  new RegExp(`^\\+${dialCode.slice(1).split('').join('[\\s()-]*')}[\\s)-]*`);
