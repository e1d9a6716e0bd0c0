import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { OmbrelPressable } from './OmbrelPressable';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = {
  title: string;
  onTap?: () => void;
  textStyle?: StyleProp<TextStyle>;
  /** Overrides the padding and the alignment. */
  style?: StyleProp<ViewStyle>;
};

/** A text-only button for a secondary action, such as "skip". */
export function OmbrelTextButton({ title, onTap, textStyle, style }: Props) {
  return (
    <OmbrelPressable onTap={onTap} hitSlop={2} style={[{ padding: 12, alignSelf: 'center' }, style]}>
      <OmbrelText variant="light14" color={colors.grey[600]} numberOfLines={1} style={textStyle}>
        {title}
      </OmbrelText>
    </OmbrelPressable>
  );
}
