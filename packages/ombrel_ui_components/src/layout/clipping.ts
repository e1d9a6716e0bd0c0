import { Platform } from 'react-native';

/** In browsers, `clipping` shows this much beyond the edges, for the shadows of texts. */
export const clippingMargin = 8;

/**
 * Hides overflowing content, but lets it be measured in full height. Phones limit the measured height to that of the
 * parent, unless the parent can scroll.
 */
export const clipping =
  Platform.OS === 'web'
    ? ({ overflow: 'clip', overflowClipMargin: clippingMargin } as object)
    : ({ overflow: 'scroll' } as const);
