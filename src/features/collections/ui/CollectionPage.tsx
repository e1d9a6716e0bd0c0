import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelImageButton } from 'ombrel_ui_components/src/buttons/OmbrelImageButton';
import { OmbrelRefreshable } from 'ombrel_ui_components/src/lists/OmbrelRefreshable';
import { RefreshButton } from 'ombrel_ui_components/src/lists/RefreshButton';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePageFocusEffect } from 'ombrel_ui_components/src/visibility/usePageFocusEffect';
import { useClosePage } from '../../../core/navigation/navigation';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import { PostGrid } from '../../posts/ui/shared/grid/PostGrid';
import type { Collection } from '../domain/collection';
import { CollectionPresenter } from './CollectionPresenter';

/** The posts of a collection. Its owner can remove posts or delete the collection. */
export default function CollectionPage({ collection }: { collection: Collection }) {
  const [, presenter] = usePresenter(CollectionPresenter, collection, useClosePage());
  const { posts, selection, isOwn, canDelete, showOptions } = presenter;
  const { moreOptionsLabel, nothingToShow } = useStrings();
  usePageFocusEffect(presenter.onPageFocus);
  return (
    <View style={styles.page}>
      <OmbrelRefreshable onRefresh={presenter.refresh} hasButtonInBar>
        <OmbrelAppBar
          titleText={collection.title}
          actions={[
            <View key="actions" style={styles.actions}>
              <RefreshButton />
              {canDelete && (
                <OmbrelImageButton
                  label={moreOptionsLabel}
                  asset="assets/images/more_circle.webp"
                  onTap={showOptions}
                />
              )}
            </View>,
          ]}
        />
        <PostGrid
          posts={posts}
          onLoadMore={presenter.loadMore}
          shownIn="collection"
          deletion={isOwn ? { selection, onDelete: () => void presenter.removeSelected() } : undefined}
          empty={<CenteredMessage text={nothingToShow} />}
        />
      </OmbrelRefreshable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  actions: { flexDirection: 'row', alignItems: 'center' },
});
