import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { PlainView } from '../layout/PlainView';
import { useUiTexts } from '../OmbrelUiProvider';
import { formatCompactCount } from '../text/formatCompactCount';
import { OmbrelText } from '../text/OmbrelText';

type Props = {
  count: number;
  color: string;
  textStyle?: TextStyle;
  iconStyle?: ImageStyle;
  style?: ViewStyle;
};

/** The number of views of a post, next to a triangle. Screen readers read it as words, such as "5 views". */
export function ViewsCount({ count, color, textStyle, iconStyle, style }: Props) {
  const { viewsCount } = useUiTexts();
  const formattedCount = formatCompactCount(count);
  return (
    <PlainView style={[styles.row, style]}>
      <OmbrelImageAsset name="assets/images/play.webp" width={16} color={color} style={iconStyle} />
      <OmbrelText
        variant="regular14"
        color={color}
        numberOfLines={1}
        role="img"
        aria-label={viewsCount(formattedCount)}
        style={textStyle}
      >
        {formattedCount}
      </OmbrelText>
    </PlainView>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 2 } });
