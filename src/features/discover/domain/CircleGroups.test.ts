import { expect, test } from 'vitest';
import { allCirclesOf } from './CircleGroups';

test('a circle that is about two things is there once', () => {
  const groups = [
    { name: 'food', circleIds: ['bread', 'soup'] },
    { name: 'making', circleIds: ['bread', 'knots'] },
  ];
  expect(allCirclesOf(groups)).toEqual(['bread', 'soup', 'knots']);
});
