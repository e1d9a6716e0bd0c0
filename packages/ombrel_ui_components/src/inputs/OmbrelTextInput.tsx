import type { ComponentRef, ReactNode, Ref } from 'react';
import {
  Platform,
  StyleSheet,
  TextInput,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
} from 'react-native';
import { isTouched } from '../gestures/isTouched';
import { useOmbrelTheme } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';

export type KeyboardKind = 'text' | 'number' | 'phone' | 'email';

/** What the fields of this package pass on to the platform's own. */
export type OmbrelTextInputProps = Pick<
  TextInputProps,
  | 'autoCapitalize'
  | 'autoComplete'
  | 'autoCorrect'
  | 'autoFocus'
  | 'maxLength'
  | 'multiline'
  | 'onBlur'
  | 'onFocus'
  | 'onSelectionChange'
  | 'onSubmitEditing'
  | 'readOnly'
  | 'returnKeyType'
  | 'secureTextEntry'
  | 'submitBehavior'
  | 'testID'
> & {
  ref?: Ref<ComponentRef<typeof TextInput>>;
  keyboardKind?: KeyboardKind;
  style?: StyleProp<TextStyle>;
};

type Props = OmbrelTextInputProps & {
  label: string;
  hint: string;
  hintColor: string;
  value?: string;
  /** In place of the value, on phones: the same text in several colours. */
  children?: ReactNode;
  onChangeText: (text: string) => void;
};

const inputModes = { text: 'text', number: 'numeric', phone: 'tel', email: 'email' } as const;

/** The bare line to write in; the field around it draws box and focus. */
export function OmbrelTextInput({ label, hint, hintColor, keyboardKind = 'text', style, ...rest }: Props) {
  const { textStyles } = useOmbrelTheme();
  return (
    <TextInput
      // Enter puts a keyboard on the screen away. With a real one it would only lose one's place.
      blurOnSubmit={isTouched && !rest.multiline}
      {...rest}
      {...(Platform.OS === 'web' && rest.submitBehavior === 'submit' && submittingByEnter(rest))}
      aria-label={label}
      placeholder={hint}
      placeholderTextColor={hintColor}
      inputMode={inputModes[keyboardKind]}
      allowFontScaling={false}
      cursorColor={colors.accent}
      style={[textStyles.regular16, styles.input, style]}
    />
  );
}

/** Browsers don't know `submitBehavior`. With the shift key, Enter still begins a new line. */
const submittingByEnter = ({ onSubmitEditing }: OmbrelTextInputProps): TextInputProps => ({
  onKeyPress(event) {
    const { key, shiftKey, isComposing } = event.nativeEvent as unknown as KeyboardEvent;
    if (key !== 'Enter' || shiftKey || isComposing) return;
    event.preventDefault();
    onSubmitEditing?.(event as never);
  },
});

const styles = StyleSheet.create({
  input: {
    flex: 1,
    minWidth: 0,
    // Browsers draw their own line at any width until it has another style.
    outlineWidth: 0,
    outlineStyle: 'solid',
    textAlignVertical: 'top',
    // A hint that is too long ends in dots.
    textOverflow: 'ellipsis',
  } as TextStyle,
});
