import { useState } from 'react';
import type { TextInputProps } from 'react-native';

type Watching = Pick<TextInputProps, 'onFocus' | 'onBlur'>;

/** Tracks whether a text field has the focus. Pass `focusProps` to the field: it also calls the given listeners. */
export function useFieldFocus({ onFocus, onBlur }: Watching = {}) {
  const [isFocused, setWriting] = useState(false);
  const focusProps: Watching = {
    onFocus(event) {
      setWriting(true);
      onFocus?.(event);
    },
    onBlur(event) {
      setWriting(false);
      onBlur?.(event);
    },
  };
  return { isFocused, focusProps };
}
