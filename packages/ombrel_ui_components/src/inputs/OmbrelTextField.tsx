import { useRef, useState, type ComponentRef, type ReactNode, type RefObject } from 'react';
import { Keyboard, StyleSheet, View, type StyleProp, type TextInput, type TextStyle } from 'react-native';
import { inert } from '../focus/inert';
import { OmbrelLoader } from '../signs/OmbrelLoader';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { OmbrelText } from '../text/OmbrelText';
import { OmbrelTextInput, type OmbrelTextInputProps } from './OmbrelTextInput';
import { useOmbrelTheme, useUiTexts } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';
import { useFieldFocus } from './useFieldFocus';

type Edges = { left: number; top: number; right: number; bottom: number };

type Props = Omit<OmbrelTextInputProps, 'style' | 'multiline' | 'ref'> & {
  ref?: RefObject<ComponentRef<typeof TextInput> | null>;
  hint: string;
  /** For screen readers, when the hint doesn't say what the field is for. */
  name?: string;
  /** If omitted, the field stores its text itself, starting with `initialText`. */
  value?: string;
  initialText?: string;
  onChanged?: (text: string) => void;
  /** Makes a read-only field a button, such as one that opens a picker. */
  onTap?: () => void;
  maxLines?: number;
  minLines?: number;
  showCounter?: boolean;
  counterStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
  hintColor?: string;
  /** Shown above the field. A tap on it focuses the field. */
  label?: ReactNode;
  prefix?: ReactNode;
  suffix?: ReactNode;
  /** Shows a loader in place of the suffix. */
  loading?: boolean;
  fillColor?: string;
  cornerRadius?: number;
  /** The border while the field has the focus. */
  border?: { width: number; color: string };
  outerPadding?: number;
  contentPadding?: Edges;
};

export function OmbrelTextField(props: Props) {
  const {
    hint,
    name = hint,
    value,
    initialText = '',
    onChanged,
    onTap,
    maxLines = 1,
    minLines = 1,
    showCounter = true,
    counterStyle,
    textStyle,
    hintColor,
    label,
    prefix,
    suffix,
    loading,
    fillColor,
    cornerRadius = 8,
    border = focusRing,
    outerPadding,
    contentPadding = defaultPadding,
    ref,
    ...inputProps
  } = props;
  const ownRef = useRef<ComponentRef<typeof TextInput>>(null);
  const input = ref ?? ownRef;
  const { lineHeight } = useOmbrelTheme().textStyles.regular16;
  const [ownText, setOwnText] = useState(initialText);
  const { isFocused, focusProps } = useFieldFocus(inputProps);
  const text = value ?? ownText;
  const isButton = inputProps.readOnly === true && onTap !== undefined;

  const getHeight = (lines: number) => lines * lineHeight + contentPadding.top + contentPadding.bottom;
  const field = (
    <View style={[styles.box, { backgroundColor: fillColor, borderRadius: cornerRadius }]}>
      {prefix}
      <View {...(isButton && inert())} style={[styles.input, isButton && styles.ignoresTouches]}>
        <OmbrelTextInput
          {...inputProps}
          ref={input}
          label={name}
          hint={hint}
          hintColor={hintColor ?? colors.blueGrey[600]}
          value={text}
          onChangeText={(next) => {
            setOwnText(next);
            onChanged?.(next);
          }}
          {...focusProps}
          multiline={maxLines > 1}
          style={[
            { color: colors.blueGrey[900] },
            paddingStyle(contentPadding),
            maxLines > 1 && { minHeight: getHeight(minLines), maxHeight: getHeight(maxLines) },
            textStyle,
          ]}
        />
      </View>
      {loading ? (
        <View style={styles.loader}>
          <OmbrelLoader />
        </View>
      ) : (
        suffix
      )}
      {isFocused && (
        <View
          style={[
            styles.focusRing,
            { borderWidth: border.width, borderColor: border.color, borderRadius: cornerRadius },
          ]}
        />
      )}
    </View>
  );
  return (
    <View style={{ padding: outerPadding }}>
      {label !== undefined && (
        <OmbrelPressable
          role="none"
          onTap={isButton ? onTap : () => input.current?.focus()}
          pressedStyle={null}
          style={styles.label}
        >
          {label}
        </OmbrelPressable>
      )}
      {isButton ? (
        <OmbrelPressable label={text === '' ? name : `${name}, ${text}`} onTap={onTap}>
          {field}
        </OmbrelPressable>
      ) : (
        field
      )}
      {inputProps.maxLength !== undefined && showCounter && (
        <Counter current={text.length} max={inputProps.maxLength} style={counterStyle} />
      )}
    </View>
  );
}

/** The character counter. A tap on it closes the keyboard. */
function Counter({ current, max, style }: { current: number; max: number; style?: StyleProp<TextStyle> }) {
  const { characterCounter } = useUiTexts();
  return (
    <View style={styles.counter} onTouchEnd={Keyboard.dismiss}>
      <OmbrelText variant="regular16" color={colors.grey[600]} style={style}>
        {characterCounter(current, max)}
      </OmbrelText>
    </View>
  );
}

const defaultPadding: Edges = { left: 16, top: 16, right: 12, bottom: 16 };
const focusRing = { width: 2, color: colors.blue[300] };

function paddingStyle({ left, top, right, bottom }: Edges) {
  return { paddingLeft: left, paddingTop: top, paddingRight: right, paddingBottom: bottom };
}

const styles = StyleSheet.create({
  label: { marginBottom: 3 },
  box: { flexDirection: 'row', alignItems: 'center' },
  input: { flex: 1, flexDirection: 'row' },
  loader: { marginRight: 12 },
  ignoresTouches: { pointerEvents: 'none' },
  focusRing: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  counter: { alignSelf: 'flex-end', marginTop: 4 },
});
