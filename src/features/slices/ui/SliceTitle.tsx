import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../core/paging';
import { useStrings } from '../../../localization/strings';
import { useCircle } from '../../circles/domain/CircleStore';

/** The title of a slice's pages, with the name of its circle below. */
export function SliceTitle({
  title,
  circleId,
  isPrivate,
}: {
  title: string;
  circleId: Id;
  isPrivate?: boolean;
}) {
  const { sliceOf, privateSlice } = useStrings();
  const circle = useCircle(circleId);
  return (
    <View style={styles.title}>
      <View style={styles.row}>
        <OmbrelText variant="medium18" role="heading" numberOfLines={1} style={styles.name}>
          {title}
        </OmbrelText>
        {isPrivate && (
          <View role="img" aria-label={privateSlice}>
            <OmbrelImageAsset name="assets/images/star.webp" width={16} color={colors.accent} />
          </View>
        )}
      </View>
      {circle && (
        <OmbrelText variant="regular14" color={colors.grey[600]} numberOfLines={1}>
          {sliceOf}
          <OmbrelText variant="regular14" color={colors.blue[600]}>
            {circle.name}
          </OmbrelText>
        </OmbrelText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%', gap: 4 },
  name: { flexShrink: 1 },
});
