import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelAvatar } from 'ombrel_ui_components/src/avatars/OmbrelAvatar';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import type { TextVariant } from 'ombrel_ui_components/src/theme/textStyles';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Pod } from '../../domain/pod';

interface Props {
  pod: Pod;
  size?: number;
  variant?: TextVariant;
  /** Shown at the end of the row. */
  children?: ReactNode;
}

/** A pod's picture and name, and who made it. */
export const PodHeader = ({ pod, size = 40, variant = 'semiBold18', children }: Props) => (
  <View style={styles.row}>
    <OmbrelAvatar image={pod.imageUrl} size={size} contentFit="cover" />
    <View style={styles.names}>
      <OmbrelText variant={variant} numberOfLines={2}>
        {pod.name}
      </OmbrelText>
      <OmbrelText variant="regular14" color={colors.blueGrey[600]} numberOfLines={1}>
        {pod.ownerName}
      </OmbrelText>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  names: { flex: 1, gap: 2 },
});
