import { Keyboard, Platform, type ScrollViewProps } from 'react-native';

/**
 * For a list that people search: a drag puts the keyboard away. In browsers React Native takes any scroll for a drag, also
 * one that shorter results bring about, and whoever still types would lose the field.
 */
export const hidesKeyboard: Pick<ScrollViewProps, 'onTouchMove' | 'keyboardDismissMode'> =
  Platform.OS === 'web' ? { onTouchMove: Keyboard.dismiss } : { keyboardDismissMode: 'on-drag' };
