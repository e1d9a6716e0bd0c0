import { StyleSheet, View } from 'react-native';
import type { ImageName } from 'ombrel_ui_components/src/assets/images';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { formatCompactCount } from 'ombrel_ui_components/src/text/formatCompactCount';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';

/** A number with an icon, such as the votes of a pod or the members of a circle. */
export const PodCount = ({ icon, count }: { icon: ImageName; count: number }) => (
  <View style={styles.row}>
    <OmbrelImageAsset name={icon} width={18} height={18} color={colors.blueGrey[600]} />
    <OmbrelText variant="medium14" color={colors.blueGrey[600]}>
      {formatCompactCount(count)}
    </OmbrelText>
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 6 } });
