import type { ComponentRef } from 'react';
import type { TextInput } from 'react-native';

/** Lets a person write on at this place of the text. */
export function placeCursor(field: ComponentRef<typeof TextInput>, at: number) {
  field.focus();
  field.setSelection(at, at);
}
