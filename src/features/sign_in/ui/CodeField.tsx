import { StyleSheet, View } from 'react-native';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { OmbrelTextInput } from 'ombrel_ui_components/src/inputs/OmbrelTextInput';
import { useFieldFocus } from 'ombrel_ui_components/src/inputs/useFieldFocus';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../localization/strings';

type Props = { code: string; length: number; isWrong: boolean; onTyped: (code: string) => void };

/** A cell for each digit. A single invisible text field covers them, so that pasting and autofill work. */
export function CodeField({ code, length, isWrong, onTyped }: Props) {
  const { verificationCodeLabel } = useStrings();
  const { isFocused, focusProps } = useFieldFocus();
  const activeIndex = isFocused ? Math.min(code.length, length - 1) : undefined;
  return (
    <View style={styles.row}>
      {Array.from({ length }, (_, index) => (
        <View
          key={index}
          aria-hidden
          testID="codeCell"
          style={[styles.cell, index === activeIndex && styles.active, isWrong && styles.wrong]}
        >
          <OmbrelText variant="bold22" color={isWrong ? colors.red[500] : colors.blueGrey[900]}>
            {code[index] ?? ''}
          </OmbrelText>
        </View>
      ))}
      <OmbrelTextInput
        label={verificationCodeLabel}
        hint=""
        hintColor="transparent"
        value={code}
        onChangeText={onTyped}
        keyboardKind="number"
        autoComplete="one-time-code"
        autoFocus
        {...focusProps}
        style={styles.input}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', alignSelf: 'center', maxWidth: '100%', gap: 8 },
  cell: {
    width: 44,
    flexShrink: 1,
    height: 54,
    borderRadius: 8,
    borderWidth: 2,
    borderColor: colors.blueGrey[400],
    backgroundColor: colors.grey[100],
    alignItems: 'center',
    justifyContent: 'center',
  },
  active: { borderColor: colors.accent },
  wrong: { borderColor: colors.red[500], backgroundColor: colors.red[100] },
  input: {
    ...StyleSheet.absoluteFill,
    // Below 0.01, iPhones ignore taps on the field.
    opacity: 0.011,
    // Moves all digits to the left edge, so that a tap on any cell puts the cursor after the last one.
    letterSpacing: -9,
  },
});
