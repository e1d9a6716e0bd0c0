import type { CircleChanges } from '../../domain/circleChanges';

/** The place under which the draft of a new circle is stored. */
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
