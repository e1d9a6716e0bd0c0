import { expect, test } from 'vitest';
import { defaultCountry } from './countryDialCodes';
import { isPhoneNumberValid } from './PhoneVerificationStore';

test.each([
  ['(202) 555-0101', true],
  ['123456', false],
  ['1234567', true],
  ['1234567890123456', true],
  ['12345678901234567', false],
  ['202555o101', false],
  ['+12025550101', false],
  ['', false],
])('"%s" after +1', (phoneNumber, valid) =>
  expect(isPhoneNumberValid({ country: defaultCountry, phoneNumber })).toBe(valid),
);
