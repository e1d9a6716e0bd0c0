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
  /** For the rail next to a picture: larger, with the count below the icon. */
  isVertical?: boolean;
  count?: number;
  /** Minimum width of the count, so that the content next to it doesn't move when the count grows. */
  countWidth?: number;
  /** Whether the user has already done this. Omit it for actions without such a state. */
  isOn?: boolean;
  /** The icon's color while `isOn`. */
  activeColor?: string;
  /** Added to the icon's size, so that all icons look equally large. */
  sizeOffset?: number;
  gap?: number;
  onTap?: () => void;
};

/** A button for one action on a post, with an icon and a count. */
export function PostActionButton(props: Props) {
  const { label, asset, overlay, isVertical, count, countWidth, isOn, activeColor, onTap } = props;
  const { sizeOffset = 0, gap = 6 } = props;
  const theme = useOmbrelTheme();
  const size = isVertical
    ? valueForPhoneSize(theme, 36, 34, 32)
    : valueForPhoneSize(theme, 26, 24, 22) + sizeOffset;
  const fontSize = isVertical ? 12 : valueForPhoneSize(theme, 16, 14, 12);
  const color = overlay === 'light' ? colors.grey[100] : colors.blueGrey[600];
  return (
    <OmbrelPressable
      label={count === undefined ? label : `${label}, ${count}`}
      checked={isOn}
      role={isOn === undefined ? 'button' : 'switch'}
      onTap={onTap}
      hitSlop={isVertical ? 4 : 10}
      style={[isVertical ? styles.column : styles.row, { gap: isVertical ? 0 : gap }]}
    >
      <OmbrelImageAsset
        name={asset}
        width={size}
        color={isOn && activeColor ? activeColor : color}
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
