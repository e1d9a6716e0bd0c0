import { ScrollView, StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import type { PodTag } from '../domain/pod';
import { PodCard } from './PodCard';
import { PodsCategoriesPresenter } from './PodsCategoriesPresenter';
import { podsSortOrderLabels } from './podsSortOrderLabels';

/** All pods, filtered by tags. */
export default function PodsCategoriesPage() {
  const [{ tags, selectedTags, sort, pods }, presenter] = usePresenter(PodsCategoriesPresenter);
  const texts = useStrings();
  return (
    <View style={styles.page}>
      <OmbrelAppBar titleText={texts.podsCategories} />
      <View style={styles.column}>
        <View style={styles.tags}>
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
            {tags.map((tag) => (
              <TagSwitch
                key={tag.id}
                tag={tag}
                isSelected={selectedTags.includes(tag.id)}
                onTap={() => presenter.toggleTag(tag)}
              />
            ))}
          </ScrollView>
        </View>
        <View style={styles.sort}>
          <OmbrelButton
            title={podsSortOrderLabels(texts)[sort]}
            backgroundColor={colors.blueGrey[800]}
            padding={sortPadding}
            onTap={() => void presenter.pickSortOrder()}
          />
        </View>
        <OmbrelPagedListView
          // Scrolls to the top when other pods are shown. The list would keep its scroll position otherwise.
          key={pods.list.items[0]}
          list={pods.list}
          keyOf={(id) => id}
          onLoadMore={presenter.loadMore}
          separator={<View style={styles.gap} />}
          contentContainerStyle={styles.list}
          empty={<CenteredMessage text={texts.nothingToShow} />}
          renderItem={(id) => (
            <PodCard
              podId={id}
              onView={presenter.view}
              onAddToCircle={presenter.addToCircle}
              onShare={presenter.share}
            />
          )}
        />
      </View>
    </View>
  );
}

const TagSwitch = ({ tag, isSelected, onTap }: { tag: PodTag; isSelected: boolean; onTap: () => void }) => (
  <OmbrelPressable
    role="checkbox"
    checked={isSelected}
    onTap={onTap}
    hitSlop={7}
    style={[styles.tag, isSelected && styles.selected]}
  >
    <OmbrelText
      variant={isSelected ? 'medium14' : 'regular14'}
      color={isSelected ? colors.blueGrey[100] : colors.grey[800]}
    >
      {tag.name}
    </OmbrelText>
  </OmbrelPressable>
);

const sortPadding = { left: 16, top: 10, right: 16, bottom: 10 };

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: { flex: 1, ...readingColumn },
  // Leaves room for the focus ring.
  tags: { height: 46 },
  row: { alignItems: 'center', gap: 8, paddingHorizontal: 20 },
  tag: {
    height: 30,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 1.5,
    borderColor: colors.grey[400],
    borderRadius: 15,
    backgroundColor: colors.blueGrey[100],
  },
  selected: { backgroundColor: colors.grey[700], borderColor: colors.grey[700] },
  sort: { flexDirection: 'row', paddingHorizontal: 20, paddingTop: 8, paddingBottom: 12 },
  list: { paddingHorizontal: 20, paddingTop: 8, paddingBottom: 20 },
  gap: { height: 18 },
});
