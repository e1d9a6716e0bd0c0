import type { CircleChanges } from '../../domain/circleChanges';

export const newCircleDraftKey = 'new circle';

/** The default values of a new circle. */
export const newCircle = {
  kind: 'DIRECTOR',
  name: '',
  description: '',
  image: '😀',
  visibility: 'OPENED',
  options: {},
  language: { tag: 'en', displayName: 'English', flag: '🇺🇸' },
} as const satisfies CircleChanges;
