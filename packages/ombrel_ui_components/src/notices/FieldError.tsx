import { Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSaidOnIphones } from '../focus/useSaidOnIphones';
import { OmbrelText, type OmbrelTextProps } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = Partial<Pick<OmbrelTextProps, 'variant' | 'color' | 'style'>> & {
  /** Nothing stands there while it is empty. */
  text?: string;
  boxStyle?: StyleProp<ViewStyle>;
};

/** What is wrong with something that was entered. Screen readers say it as soon as it comes. */
export function FieldError({
  text = '',
  boxStyle,
  variant = 'medium14',
  color = colors.red[600],
  style,
}: Props) {
  useSaidOnIphones(text);
  return (
    // Android tells what comes into a place that was there before. Browsers tell of each alert by themselves.
    <View
      aria-live={Platform.OS === 'web' ? undefined : 'polite'}
      style={text === '' ? styles.empty : boxStyle}
    >
      {text !== '' && (
        <OmbrelText variant={variant} color={color} role="alert" style={style}>
          {text}
        </OmbrelText>
      )}
    </View>
  );
}

// Otherwise the gaps between a field and what follows it would stand there twice.
const styles = StyleSheet.create({ empty: { position: 'absolute' } });
