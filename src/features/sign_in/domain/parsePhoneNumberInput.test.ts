import { expect, test } from 'vitest';
import { countryDialCodes } from './countryDialCodes';
import { parsePhoneNumberInput } from './parsePhoneNumberInput';

test.each([
  ['United States', '+52 55 1234 5678', 'Mexico', '55 1234 5678'],
  ['United States', ' \u202A+52 55 1234 5678\u202C', 'Mexico', '55 1234 5678'],
  ['Mexico', '+1 202-555-0101', 'United States', '202-555-0101'],
  ['Mexico', '+1 (787) 555-1234', 'Puerto Rico', '555-1234'],
  ['Mexico', '+44 20 7946 0000', 'United Kingdom', '20 7946 0000'],
  // The chosen country stays if its dial code fits the number.
  ['Jersey', '+44 1534 000000', 'Jersey', '1534 000000'],
  ['United States', '+1 787 555 1234', 'United States', '787 555 1234'],
  ['United States', '55 1234 5678', 'United States', '55 1234 5678'],
  ['United States', '+999 1', 'United States', '+999 1'],
])('with %s chosen, "%s" results in %s', (chosen, text, country, phoneNumber) =>
  expect(
    parsePhoneNumberInput(
      text,
      countryDialCodes().find(({ name }) => name === chosen)!,
    ),
  ).toMatchObject({
    country: { name: country },
    phoneNumber,
  }),
);
