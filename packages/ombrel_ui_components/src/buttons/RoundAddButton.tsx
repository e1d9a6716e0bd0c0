import { StyleSheet } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { colors } from '../theme/colors';
import { OmbrelPressable } from './OmbrelPressable';

type Props = { label: string; onTap: () => void; color?: string };

/** A floating button that adds something to a page. */
export function RoundAddButton({ label, onTap, color = colors.accent }: Props) {
  return (
    <OmbrelPressable label={label} onTap={onTap} style={[styles.disc, { backgroundColor: color }]}>
      <OmbrelImageAsset name="assets/images/add.webp" width={38} color="#FFFFFF" />
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  disc: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0px 5px 30px 0px #00000012',
  },
});
