import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

/** An error message, for use below the content that it is about. */
export const AlertRow = ({ text }: { text: string }) => (
  <View style={styles.row}>
    <OmbrelImageAsset name="assets/images/warning_outlined.webp" width={16} color={colors.red[600]} />
    <OmbrelText variant="regular14" color={colors.red[600]} style={styles.text}>
      {text}
    </OmbrelText>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
  text: { flexShrink: 1 },
});
