import { StyleSheet, View } from 'react-native';
import type { ImageName } from '../assets/images';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelPressable } from './OmbrelPressable';
import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelCountBadge } from '../signs/OmbrelCountBadge';
import { colors } from '../theme/colors';

type Props = {
  /** For screen readers: what the button does. */
  label: string;
  asset: ImageName;
  onTap?: () => void;
  backgroundColor?: string;
  iconColor?: string;
  cornerRadius?: number;
  padding?: number;
  size?: number;
  /** Such as the number of unread notifications. 0 shows no badge. */
  badgeCount?: number;
};

/** A square button with a picture, for top bars and next to text fields. */
export function OmbrelImageButton(props: Props) {
  const { label, asset, onTap, backgroundColor, iconColor = colors.blueGrey[800] } = props;
  const { cornerRadius = 12, padding = 12, size = 48, badgeCount = 0 } = props;
  const box = { width: size, height: size, padding, borderRadius: cornerRadius, backgroundColor };
  const { unreadCountLabel } = useUiTexts();
  return (
    <OmbrelPressable
      label={badgeCount > 0 ? `${label}, ${unreadCountLabel(badgeCount)}` : label}
      onTap={onTap}
      hitSlop={Math.max(0, (44 - size) / 2)}
      style={box}
    >
      <OmbrelImageAsset
        name={asset}
        width={size - 2 * padding}
        height={size - 2 * padding}
        color={iconColor}
      />
      {badgeCount > 0 && (
        <View style={styles.badge}>
          <OmbrelCountBadge count={badgeCount} />
        </View>
      )}
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({ badge: { position: 'absolute', left: '50%', bottom: '50%' } });
