import type { ComponentRef } from 'react';
import type { TextInput } from 'react-native';

/** Focuses a text field and moves its cursor to this position. */
export function placeCursor(field: ComponentRef<typeof TextInput>, position: number) {
  field.focus();
  field.setSelection(position, position);
}
