import { expect, test } from 'vitest';
import { parseJson, readBool, readInt, readEnum, readText } from './json';

test.each([
  ['integer', readInt, [7, '12.9', -3.7, true, 'abc', null, undefined], [7, 12, -3, 1, 0, 0, 0]],
  [
    'boolean',
    readBool,
    [true, 'TRUE', 1, '1.0', 'yes', 2, null],
    [true, true, true, true, false, false, false],
  ],
  ['text', readText, ['a', 2.5, false, null, {}, undefined], ['a', '2.5', 'false', '', '', '']],
  [
    'one of several values',
    (json: object, key: string) => readEnum(json as never, key, ['GROUP', 'SINGLE'], 'SINGLE'),
    [' group ', 'GROUP', 'CIRCLE', 4],
    ['GROUP', 'GROUP', 'SINGLE', 'SINGLE'],
  ],
])('%s: converts a value of the wrong type, or returns the default', (_, read, given, expected) =>
  expect(given.map((value) => read({ value } as never, 'value'))).toEqual(expected),
);

test('the error for invalid JSON does not quote the text', () => {
  expect(() => parseJson('{"phone": +12025550101}')).toThrow(/^(?!.*1202)/);
});
