import { StyleSheet } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import type { ImageName } from '../assets/images';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { useOmbrelTheme } from '../OmbrelUiProvider';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';
import { valueForPhoneSize } from '../theme/ombrelTheme';
import { iconShadow, strongTextShadow } from '../theme/textShadows';
import type { PostOverlayTheme } from './postShapes';

type Props = {
  label: string;
  asset: ImageName;
  overlay: PostOverlayTheme;
  /** In the rail beside a picture: larger, with the count below. */
  isUpright?: boolean;
  count?: number;
  /** Keeps what stands beside a short count in place when it grows. */
  countWidth?: number;
  /** Whether the person has done this already. Without it the button has no such state. */
  isOn?: boolean;
  /** The colour while it is on. */
  onColor?: string;
  /** How much larger or smaller than the others its icon has to be to look as large. */
  sizeOffset?: number;
  gap?: number;
  onTap?: () => void;
};

/** One thing to do with a post: an icon with how often it was done. */
export function PostActionButton(props: Props) {
  const { label, asset, overlay, isUpright, count, countWidth, isOn, onColor, onTap } = props;
  const { sizeOffset = 0, gap = 6 } = props;
  const theme = useOmbrelTheme();
  const size = isUpright
    ? valueForPhoneSize(theme, 36, 34, 32)
    : valueForPhoneSize(theme, 26, 24, 22) + sizeOffset;
  const fontSize = isUpright ? 12 : valueForPhoneSize(theme, 16, 14, 12);
  const color = overlay === 'light' ? colors.grey[100] : colors.blueGrey[600];
  return (
    <OmbrelPressable
      label={count === undefined ? label : `${label}, ${count}`}
      checked={isOn}
      role={isOn === undefined ? 'button' : 'switch'}
      onTap={onTap}
      reach={isUpright ? 4 : 10}
      style={[isUpright ? styles.column : styles.row, { gap: isUpright ? 0 : gap }]}
    >
      <OmbrelImageAsset
        name={asset}
        width={size}
        color={isOn && onColor ? onColor : color}
        style={overlay === 'light' && iconShadow}
      />
      {count !== undefined && (
        <OmbrelText
          variant="medium19"
          color={color}
          style={[
            styles.count,
            { fontSize, lineHeight: fontSize * 1.2, minWidth: countWidth },
            overlay === 'light' && strongTextShadow,
          ]}
        >
          {count}
        </OmbrelText>
      )}
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  column: { alignItems: 'center' },
  count: { textAlign: 'center' },
});
