import type { ComponentRef, ReactNode, Ref } from 'react';
import {
  Platform,
  StyleSheet,
  TextInput,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
} from 'react-native';
import { isTouchDevice } from '../gestures/isTouchDevice';
import { useOmbrelTheme } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';

export type KeyboardKind = 'text' | 'number' | 'phone' | 'email';

/** The props that the text fields of this package pass to React Native's `TextInput`. */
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
  /** On phones only: replaces `value` by the same text in several colors. */
  children?: ReactNode;
  onChangeText: (text: string) => void;
};

const inputModes = { text: 'text', number: 'numeric', phone: 'tel', email: 'email' } as const;

/** A bare text input. The field around it renders the background and the focus ring. */
export function OmbrelTextInput({ label, hint, hintColor, keyboardKind = 'text', style, ...rest }: Props) {
  const { textStyles } = useOmbrelTheme();
  return (
    <TextInput
      // Enter closes an on-screen keyboard. With a hardware keyboard, the user would only lose the focus.
      blurOnSubmit={isTouchDevice && !rest.multiline}
      {...rest}
      {...(Platform.OS === 'web' && rest.submitBehavior === 'submit' && submitOnEnter(rest))}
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

/** Replaces `submitBehavior`, which browsers don't support. Shift+Enter still inserts a line break. */
const submitOnEnter = ({ onSubmitEditing }: OmbrelTextInputProps): TextInputProps => ({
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
    // Browsers draw their own outline, whatever its width, until its style is set.
    outlineWidth: 0,
    outlineStyle: 'solid',
    textAlignVertical: 'top',
    // For a hint that is too long.
    textOverflow: 'ellipsis',
  } as TextStyle,
});
