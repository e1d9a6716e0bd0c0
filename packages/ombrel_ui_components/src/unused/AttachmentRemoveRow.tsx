import { StyleSheet, View } from 'react-native';
import type { ImageName } from '../assets/images';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelImageButton } from '../buttons/OmbrelImageButton';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

interface Props {
  icon: ImageName;
  text: string;
  removeLabel: string;
  onRemove: () => void;
}

/** An attachment with a button to remove it. */
export const AttachmentRemoveRow = ({ icon, text, removeLabel, onRemove }: Props) => (
  <View style={styles.row}>
    <OmbrelImageAsset name={icon} width={16} />
    <OmbrelText variant="light14" color={colors.grey[600]} style={styles.text}>
      {text}
    </OmbrelText>
    <OmbrelImageButton label={removeLabel} asset="assets/images/bin.webp" onTap={onRemove} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingLeft: 12,
    borderRadius: 16,
    backgroundColor: '#FFFFFF',
    boxShadow: '0px 2px 30px 0px #00000012',
  },
  text: { flex: 1 },
});
