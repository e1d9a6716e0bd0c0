import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { useOmbrelTheme } from 'ombrel_ui_components/src/OmbrelUiProvider';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { valueForPhoneSize } from 'ombrel_ui_components/src/theme/ombrelTheme';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import type { SortedPostList } from '../../../posts/domain/SortedPostList';
import { chooseSorting } from '../../../posts/ui/shared/chooseSorting';
import { sortingLabels } from '../../../posts/ui/shared/sortingLabels';

interface Props {
  posts: SortedPostList;
  isGridMode: boolean;
  onViewModeTap: () => void;
}

/** Chooses the sort order of the posts, and switches between cards and grid. */
export function SortingRow({ posts, isGridMode, onViewModeTap }: Props) {
  const sorting = useStore(posts.sorting);
  const texts = useStrings();
  const fontSize = valueForPhoneSize(useOmbrelTheme(), 16, 14, 12);
  return (
    <View style={styles.row}>
      {sorting && (
        <OmbrelPressable onTap={() => void chooseSorting(posts)} hitSlop={12} style={styles.title}>
          <OmbrelImageAsset name="assets/images/fire_icon.webp" width={20} />
          <OmbrelText
            variant="medium16"
            color={colors.blueGrey[800]}
            numberOfLines={1}
            style={[styles.label, { fontSize, lineHeight: fontSize * 1.2 }]}
          >
            {sortingLabels(texts)[sorting]}
          </OmbrelText>
          <OmbrelImageAsset
            name="assets/images/arrow_down.webp"
            width={fontSize + 2}
            color={colors.blueGrey[800]}
          />
        </OmbrelPressable>
      )}
      <View style={styles.end}>
        <OmbrelIconButton
          label={isGridMode ? texts.showAsCardsLabel : texts.showAsGridLabel}
          style="minimal"
          asset={isGridMode ? 'assets/images/feed_stroked.webp' : 'assets/images/post_view_mode_icon.webp'}
          iconColor={colors.blueGrey[600]}
          iconSize={24}
          onTap={onViewModeTap}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 40,
    paddingHorizontal: 20,
    paddingVertical: 8,
    backgroundColor: colors.blueGrey[300],
  },
  title: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: { flexShrink: 1 },
  end: { flex: 1, alignItems: 'flex-end' },
});
