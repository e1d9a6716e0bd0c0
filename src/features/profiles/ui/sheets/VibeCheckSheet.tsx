import { StyleSheet, View } from 'react-native';
import type { ImageName } from 'ombrel_ui_components/src/assets/images';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { SheetBody } from 'ombrel_ui_components/src/sheets/SheetBody';
import { SheetDragHandle } from 'ombrel_ui_components/src/sheets/SheetDragHandle';
import { formatCompactCount } from 'ombrel_ui_components/src/text/formatCompactCount';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import { commentVibe, postVibe, type ContentCounters } from '../../domain/contentStats';

export function VibeCheckSheet({ counters }: { counters: ContentCounters }) {
  const { vibeCheckTitle, postVibeLabel, commentVibeLabel } = useStrings();
  return (
    <View style={styles.sheet}>
      <SheetDragHandle />
      <SheetBody gap={20}>
        <View style={styles.header}>
          <OmbrelImageAsset name="assets/images/vibe_check_icon.webp" width={24} />
          <OmbrelText variant="semiBold18" role="heading">
            {vibeCheckTitle}
          </OmbrelText>
        </View>
        <VibeStatTile
          icon="assets/images/profile_post_icon.webp"
          title={postVibeLabel}
          value={postVibe(counters)}
        />
        <VibeStatTile
          icon="assets/images/profile_comment_icon.webp"
          title={commentVibeLabel}
          value={commentVibe(counters)}
        />
      </SheetBody>
    </View>
  );
}

const VibeStatTile = ({ icon, title, value }: { icon: ImageName; title: string; value: number }) => (
  <View style={styles.tile}>
    <OmbrelImageAsset name={icon} width={24} />
    <View>
      <OmbrelText variant="regular14" color={colors.blueGrey[600]}>
        {title}
      </OmbrelText>
      <OmbrelText variant="semiBold18" color={colors.blueGrey[800]}>
        {formatCompactCount(value)}
      </OmbrelText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, gap: 20, paddingVertical: 20 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 24,
    padding: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.blueGrey[400],
  },
});
