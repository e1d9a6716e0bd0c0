// @vitest-environment jsdom
import { expect, test } from 'vitest';
import { parseCircle } from '../domain/circle';
import { circleInputOf } from './circleChangesRepository';

test('changing a circle sends back options that this app version does not know', () => {
  const option = { name: 'EventPosts', displayName: 'events', emoji: '📅', value: true };
  const { options } = parseCircle({ id: 'tea', options: [option] });
  expect(circleInputOf({ name: 'coffee', options: {} }, options).options).toEqual([option]);
});
