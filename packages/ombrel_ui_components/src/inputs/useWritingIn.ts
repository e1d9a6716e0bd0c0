import { useState } from 'react';
import type { TextInputProps } from 'react-native';

type Watching = Pick<TextInputProps, 'onFocus' | 'onBlur'>;

/** Whether somebody is writing in a field. Give it `watching`, which also tells the field's owner. */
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
