import type { ComponentRef } from 'react';
import type { TextInput } from 'react-native';

/** Focuses a text field and moves its cursor to this position. */
export function placeCursor(field: ComponentRef<typeof TextInput>, at: number) {
  field.focus();
  field.setSelection(at, at);
}
