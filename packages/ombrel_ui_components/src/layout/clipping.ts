import { Platform } from 'react-native';

/**
 * Hides overflowing content, but lets it be measured in full height. Phones limit the measured height to that of the
 * parent, unless the parent can scroll. In browsers, the margin keeps the shadows of texts at the edge visible.
 */
export const clipping =
  Platform.OS === 'web'
    ? ({ overflow: 'clip', overflowClipMargin: 8 } as object)
    : ({ overflow: 'scroll' } as const);
