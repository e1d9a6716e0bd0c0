// @vitest-environment jsdom
import { expect, test } from 'vitest';
import { parseCircle } from '../domain/circle';
import { circleInputOf } from './circleChangesRepository';

test('an option that this version of the app does not know keeps its name when something else is changed', () => {
  const option = { name: 'EventPosts', displayName: 'events', emoji: '📅', value: true };
  const { options } = parseCircle({ id: 'tea', options: [option] });
  expect(circleInputOf({ name: 'coffee', options: {} }, options).options).toEqual([option]);
});
