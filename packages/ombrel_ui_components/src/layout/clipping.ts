import { Platform } from 'react-native';

/**
 * Hides overflowing content, but lets it be measured in full height. Phones limit the measured height to that of the
 * parent, unless the parent can scroll.
 */
export const clipping = { overflow: Platform.OS === 'web' ? 'hidden' : 'scroll' } as const;
