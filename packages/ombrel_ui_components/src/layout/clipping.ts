import { Platform } from 'react-native';

/**
 * Hides what has no room, and lets it be measured whole. Phones measure nothing higher than the room around it, unless that
 * could be scrolled.
 */
export const clipping = { overflow: Platform.OS === 'web' ? 'hidden' : 'scroll' } as const;
