import { expect, test } from 'vitest';
import { parseJson, readBool, readInt, readMember, readText } from './json';

test.each([
  [readInt, [7, '12.9', -3.7, true, 'abc', null, undefined], [7, 12, -3, 1, 0, 0, 0]],
  [readBool, [true, 'TRUE', 1, '1.0', 'yes', 2, null], [true, true, true, true, false, false, false]],
  [readText, ['a', 2.5, false, null, {}, undefined], ['a', '2.5', 'false', '', '', '']],
  [
    (json: object, key: string) => readMember(json as never, key, ['GROUP', 'SINGLE'], 'SINGLE'),
    [' group ', 'GROUP', 'CIRCLE', 4],
    ['GROUP', 'GROUP', 'SINGLE', 'SINGLE'],
  ],
])('odd values become the nearest or the empty one of their kind', (read, given, expected) =>
  expect(given.map((value) => read({ value } as never, 'value'))).toEqual(expected),
);

test('an unreadable text stays out of the log', () => {
  expect(() => parseJson('{"phone": +12025550101}')).toThrow(/^(?!.*1202)/);
});
