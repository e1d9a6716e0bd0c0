import { countryDialCodes, type CountryDialCode } from './countryDialCodes';
import type { TypedNumber } from './PhoneVerificationStore';

/** Invisible text direction marks, which address books put around phone numbers. */
const directionMarks = /[\u200E\u200F\u202A-\u202E\u2066-\u2069]/g;

/** The countries with the most numbers, for each dial code that several countries share. */
const mainCountries = [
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
  const number = text.replace(directionMarks, '').trimStart();
  const country =
    number.startsWith('+') &&
    [chosen, ...findCountries(number)].find((country) => dialCodePattern(country).test(number));
  return country
    ? { country, phoneNumber: number.replace(dialCodePattern(country), '') }
    : { country: chosen, phoneNumber: number };
}

/** Returns the countries with the number's dial code, longest first: "+1 787" is Puerto Rico, not the United States. */
function findCountries(number: string): readonly CountryDialCode[] {
  const rank = ({ name, dialCode }: CountryDialCode) =>
    dialCode.length * 2 + (mainCountries.includes(name) ? 1 : 0);
  return countryDialCodes()
    .filter((country) => dialCodePattern(country).test(number))
    .sort((a, b) => rank(b) - rank(a));
}

/** Matches a dial code as users write it, such as "+1 (787) " for "+1787". */
const dialCodePattern = ({ dialCode }: CountryDialCode) =>
  new RegExp(`^\\+${dialCode.slice(1).split('').join('[\\s()-]*')}[\\s)-]*`);
