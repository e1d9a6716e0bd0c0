import { Keyboard, Platform, type ScrollViewProps } from 'react-native';

/**
 * For searchable lists: closes the keyboard when the list is dragged. In browsers this depends on touches: React Native
 * treats any scroll as a drag there, even one caused by fewer results, and the search field would lose the focus.
 */
export const hideKeyboardOnDrag: Pick<ScrollViewProps, 'onTouchMove' | 'keyboardDismissMode'> =
  Platform.OS === 'web' ? { onTouchMove: Keyboard.dismiss } : { keyboardDismissMode: 'on-drag' };
