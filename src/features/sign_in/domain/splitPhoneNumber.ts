import { countryDialCodes, type CountryDialCode } from './countryDialCodes';
import type { TypedNumber } from './PhoneVerificationStore';

/** Contacts wrap a number in marks for right-to-left texts, which nobody sees. */
const unseen = /[\u200E\u200F\u202A-\u202E\u2066-\u2069]/g;

/** Where countries share a dial code, most of its numbers belong to these. */
const largest = [
  'United States',
  'United Kingdom',
  'Norway',
  'Finland',
  'Russia',
  'Reunion',
  'Norfolk Island',
];

/** Whoever pastes a number has it whole, "+52 55 1234 5678": its dial code chooses the country, unless it fits the chosen one. */
export function splitPhoneNumber(text: string, chosen: CountryDialCode): TypedNumber {
  const typed = text.replace(unseen, '').trimStart();
  const country =
    typed.startsWith('+') && [chosen, ...countriesOf(typed)].find((one) => startOf(one).test(typed));
  return country
    ? { country, phoneNumber: typed.replace(startOf(country), '') }
    : { country: chosen, phoneNumber: typed };
}

/** The most exact dial code first: "+1 787" is Puerto Rico before it is the United States. */
function countriesOf(typed: string): readonly CountryDialCode[] {
  const rank = ({ name, dialCode }: CountryDialCode) =>
    dialCode.length * 2 + (largest.includes(name) ? 1 : 0);
  return countryDialCodes()
    .filter((country) => startOf(country).test(typed))
    .sort((one, other) => rank(other) - rank(one));
}

/** A dial code as people write it, "+1 (787) " for "+1787". */
const startOf = ({ dialCode }: CountryDialCode) =>
  new RegExp(`^\\+${dialCode.slice(1).split('').join('[\\s()-]*')}[\\s)-]*`);
