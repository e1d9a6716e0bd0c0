import { Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useIosAnnouncement } from '../focus/useIosAnnouncement';
import { OmbrelText, type OmbrelTextProps } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = Partial<Pick<OmbrelTextProps, 'variant' | 'color' | 'style'>> & {
  /** Nothing is shown while this is empty. */
  text?: string;
  boxStyle?: StyleProp<ViewStyle>;
};

/** The error message of a form field. Screen readers announce it when it appears. */
export function FieldError({
  text = '',
  boxStyle,
  variant = 'medium14',
  color = colors.red[600],
  style,
}: Props) {
  useIosAnnouncement(text);
  return (
    // Always mounted, because Android only announces changes inside an existing view. Browsers announce every alert.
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

// Takes the empty view out of the layout, where it would double the gap between a field and the content below it.
const styles = StyleSheet.create({ empty: { position: 'absolute' } });
