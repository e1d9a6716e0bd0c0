import { expect, test } from 'vitest';
import { countryDialCodes, defaultCountry } from './countryDialCodes';
import { fullPhoneNumber, isPhoneNumberValid, PhoneVerificationStore } from './PhoneVerificationStore';

test.each([
  ['(202) 555-0101', true],
  ['123456', false],
  ['1234567', true],
  ['1234567890123456', true],
  ['12345678901234567', false],
  ['202555o101', false],
  ['+12025550101', false],
  ['', false],
])('with dial code +1, "%s" is valid: %s', (phoneNumber, valid) =>
  expect(isPhoneNumberValid({ country: defaultCountry, phoneNumber })).toBe(valid),
);

test.each([
  ['Puerto Rico', '555 1234', '+1787555 1234'],
  ['Puerto Rico', '787 555 1234', '+1787 555 1234'],
  // The second area code of Puerto Rico.
  ['Puerto Rico', '(939) 555-1234', '+1(939) 555-1234'],
  ['United States', '787 555 1234', '+1787 555 1234'],
  ['Puerto Rico', '1 787 555 1234', '+1787 555 1234'],
  ['United States', '1 202 555 0101', '+1202 555 0101'],
  ['United States', '1 (202) 555-0101', '+1(202) 555-0101'],
  ['Mexico', '55 1234 5678', '+5255 1234 5678'],
])('with country %s, the code for "%s" is sent to "%s"', (name, phoneNumber, fullNumber) => {
  const country = countryDialCodes().find((country) => country.name === name)!;
  expect(fullPhoneNumber({ country, phoneNumber })).toBe(fullNumber);
});

test('the chosen country survives an app restart', () => {
  const store = new PhoneVerificationStore();
  for (const country of countryDialCodes()) {
    store.setNumber({ country, phoneNumber: '' });
    expect(new PhoneVerificationStore().value.country).toEqual(country);
  }
});
