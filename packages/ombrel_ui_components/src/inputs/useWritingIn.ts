import { useState } from 'react';
import type { TextInputProps } from 'react-native';

type Watching = Pick<TextInputProps, 'onFocus' | 'onBlur'>;

/** Tracks whether a text field has the focus. Pass `watching` to the field: it also calls the given listeners. */
export function useWritingIn({ onFocus, onBlur }: Watching = {}) {
  const [isWriting, setWriting] = useState(false);
  const watching: Watching = {
    onFocus(event) {
      setWriting(true);
      onFocus?.(event);
    },
    onBlur(event) {
      setWriting(false);
      onBlur?.(event);
    },
  };
  return { isWriting, watching };
}
