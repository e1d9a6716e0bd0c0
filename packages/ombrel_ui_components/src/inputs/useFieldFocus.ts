import { useState } from 'react';
import type { TextInputProps } from 'react-native';

type FocusListeners = Pick<TextInputProps, 'onFocus' | 'onBlur'>;

/** Tracks whether a text field has the focus. Pass `focusProps` to the field: it also calls the given listeners. */
export function useFieldFocus({ onFocus, onBlur }: FocusListeners = {}) {
  const [isFocused, setFocused] = useState(false);
  const focusProps: FocusListeners = {
    onFocus(event) {
      setFocused(true);
      onFocus?.(event);
    },
    onBlur(event) {
      setFocused(false);
      onBlur?.(event);
    },
  };
  return { isFocused, focusProps };
}
