import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = {
  count: number;
  color?: string;
  textColor?: string;
  textStyle?: StyleProp<TextStyle>;
  size?: number;
};

/** A count from 0 to "9+". It also shows 0, so don't render it if there is nothing to count. */
export function OmbrelCountBadge(props: Props) {
  const { count, color = colors.red[500], textColor = '#FFFFFF', textStyle, size = 20 } = props;
  // The largest font size at which two characters fit into the badge.
  const fontSize = size * 0.6;
  return (
    <View style={[styles.badge, { width: size, height: size, backgroundColor: color }]}>
      <OmbrelText
        variant="semiBold12"
        color={textColor}
        style={[{ fontSize, lineHeight: fontSize * 1.2 }, textStyle]}
      >
        {count < 10 ? count : '9+'}
      </OmbrelText>
    </View>
  );
}

export function OmbrelBlueCountBadge({ count }: { count: number }) {
  return <OmbrelCountBadge count={count} color={colors.accent} />;
}

const styles = StyleSheet.create({
  badge: { borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
});
