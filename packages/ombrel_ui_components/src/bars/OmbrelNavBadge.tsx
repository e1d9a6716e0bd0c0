/*
 * Draws a count in a bubble whose width has a minimum but no maximum, with smaller text from 10
 * on. Zero is drawn like any other number, so the parent decides whether to render the bubble.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { OmbrelText } from '../text/OmbrelText';

type Props = { count: number; style?: StyleProp<ViewStyle> };

/** The red bubble with the number of unread messages; it grows with the number. */
export function OmbrelNavBadge({ count, style }: Props) {
  return (
    <View style={[styles.bubble, style]}>
      <OmbrelText variant="semiBold12" color="#FFFFFF" style={count > 9 && styles.small}>
        {count}
      </OmbrelText>
    </View>
  );
}

/**
 * The radius is half the height, so the ends stay round at any width.
 */
const styles = StyleSheet.create({
  bubble: {
    minWidth: 20,
    height: 20,
    paddingHorizontal: 2,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: '#FFFFFF',
    backgroundColor: '#FF4D4F',
    alignItems: 'center',
    justifyContent: 'center',
  },
  small: { fontSize: 10, lineHeight: 12 },
});
