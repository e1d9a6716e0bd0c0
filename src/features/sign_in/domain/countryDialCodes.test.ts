import { expect, test } from 'vitest';
import { countryDialCodes, searchCountries } from './countryDialCodes';

test('every country has its name, dial code and flag', () => {
  const countries = countryDialCodes();
  expect(countries).toHaveLength(242);
  expect(countries.filter(({ name, dialCode }) => !name || !/^\+[1-9]\d{0,3}$/.test(dialCode))).toEqual([]);
  expect(countries[0]).toEqual({ name: 'Afghanistan', dialCode: '+93', flag: '🇦🇫' });
});

test.each([
  ['congo', ['+242', '+243']],
  ['KOSOVO', ['+383']],
  ['Germany ', ['+49']],
  ['+44', ['+44', '+44', '+44', '+44']],
  ['nowhere', []],
])('searching for "%s" finds the dial codes %j', (text, dialCodes) =>
  expect(searchCountries(text).map(({ dialCode }) => dialCode)).toEqual(dialCodes),
);
