import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { FieldError } from '../notices/FieldError';
import { OmbrelTextInput, type KeyboardKind, type OmbrelTextInputProps } from '../inputs/OmbrelTextInput';
import { useFieldFocus } from '../inputs/useFieldFocus';
import { useOmbrelTheme } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';
import { CountryCodeChip, type DialledCountry } from './CountryCodeChip';

type Kind =
  | { inputType: 'textInput' | 'ageSelectionInput' }
  | { inputType: 'phoneInput'; country?: DialledCountry; onCountryTap: () => void };

type Props = Omit<OmbrelTextInputProps, 'style' | 'readOnly' | 'multiline'> &
  Kind & {
    /** Shown in the field while it is empty. */
    label: string;
    value: string;
    onChanged: (text: string) => void;
    errorText?: string;
    /** The style of the entered text. */
    labelStyle?: StyleProp<TextStyle>;
    hintColor?: string;
    prefixIcon?: ReactNode;
    suffix?: ReactNode;
  };

const keyboards: Record<Kind['inputType'], KeyboardKind> = {
  phoneInput: 'phone',
  ageSelectionInput: 'number',
  textInput: 'text',
};

/** The large text field of an onboarding step. */
export function OnboardingTextInput(props: Props) {
  const {
    inputType,
    label,
    value,
    onChanged,
    errorText = '',
    labelStyle,
    prefixIcon,
    suffix,
    ...input
  } = props;
  const { hintColor = colors.blueGrey[600], keyboardKind = keyboards[inputType] } = props;
  const { bold16 } = useOmbrelTheme().textStyles;
  const { isFocused, focusProps } = useFieldFocus(props);
  return (
    <View style={styles.column}>
      <View style={[styles.box, errorText !== '' && styles.wrong, isFocused && styles.focused]}>
        {props.inputType === 'phoneInput' && (
          <CountryCodeChip country={props.country} onTap={props.onCountryTap} />
        )}
        {prefixIcon && <View style={styles.prefix}>{prefixIcon}</View>}
        <OmbrelTextInput
          {...input}
          label={label}
          hint={label}
          hintColor={hintColor}
          value={value}
          onChangeText={onChanged}
          keyboardKind={keyboardKind}
          readOnly={inputType === 'ageSelectionInput'}
          {...focusProps}
          style={[bold16, styles.input, labelStyle, value === '' && styles.hint]}
        />
        {suffix}
      </View>
      <FieldError text={errorText} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 8 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    borderRadius: 8,
    borderWidth: 2,
    borderColor: '#2E343A',
    backgroundColor: colors.grey[100],
  },
  wrong: { borderColor: colors.red[400] },
  focused: { boxShadow: `0px 0px 0px 3px ${colors.blue[200]}` },
  prefix: { paddingLeft: 14 },
  hint: { fontWeight: '400' },
  input: { paddingHorizontal: 16, paddingVertical: 12 },
});
