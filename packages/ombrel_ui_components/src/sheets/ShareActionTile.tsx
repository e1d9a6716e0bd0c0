import { StyleSheet } from 'react-native';
import type { ImageName } from '../assets/images';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = { label: string; icon: ImageName; onTap: () => void };

/** One of several ways to share something, for use in a row. */
export function ShareActionTile({ label, icon, onTap }: Props) {
  return (
    <OmbrelPressable onTap={onTap} style={styles.tile}>
      <OmbrelImageAsset name={icon} width={52} height={52} />
      <OmbrelText variant="regular12" color={colors.blueGrey[700]} numberOfLines={1}>
        {label}
      </OmbrelText>
    </OmbrelPressable>
  );
}

// As wide as the longest label, so that nothing moves when "Copy Link" changes to "Copied".
const styles = StyleSheet.create({ tile: { alignItems: 'center', gap: 4, minWidth: 60 } });
