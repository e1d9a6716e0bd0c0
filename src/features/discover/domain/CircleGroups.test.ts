import { expect, test } from 'vitest';
import { getAllCircleIds } from './CircleGroups';

test('a circle that belongs to two groups is listed once', () => {
  const groups = [
    { name: 'food', circleIds: ['bread', 'soup'] },
    { name: 'making', circleIds: ['bread', 'knots'] },
  ];
  expect(getAllCircleIds(groups)).toEqual(['bread', 'soup', 'knots']);
});
