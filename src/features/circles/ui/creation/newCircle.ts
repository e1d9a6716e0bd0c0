import type { CircleChanges } from '../../domain/circleChanges';

/** Where it is kept until it stands. */
export const newCirclePlace = 'new circle';

/** What a circle is unless its maker says something else. */
export const newCircle = {
  kind: 'DIRECTOR',
  name: '',
  description: '',
  image: '😀',
  visibility: 'OPENED',
  options: {},
  language: { tag: 'en', displayName: 'English', flag: '🇺🇸' },
} as const satisfies CircleChanges;
