import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { SheetText } from 'ombrel_ui_components/src/sheets/SheetText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../core/paging';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import type { Collection } from '../domain/collection';
import { CollectionRow, collectionRowHeight } from './CollectionRow';
import { SaveToCollectionPresenter } from './SaveToCollectionPresenter';

/** Adds a saved post to one of the user's collections. */
export default function SaveToCollectionSheet({ postId, onClose }: { postId: Id; onClose: () => void }) {
  const [{ collections, chosenId }, presenter] = usePresenter(SaveToCollectionPresenter, postId, onClose);
  const texts = useStrings();
  const { items } = collections.list;
  const list = useRef<FlashListRef<Collection>>(null);
  const firstId = items[0]?.id;
  // The list keeps its scroll position when a row is inserted above. Scroll up to show the new collection.
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: true }), [firstId]);
  const rows = Math.min(Math.max(items.length, 3), 8);
  return (
    <View style={styles.sheet}>
      <View style={styles.title}>
        <SheetText title={texts.saveToCollection} />
      </View>
      <View style={[styles.list, { height: 40 + rows * collectionRowHeight }]}>
        <OmbrelPagedListView
          list={collections.list}
          listRef={list}
          keyOf={({ id }) => id}
          onLoadMore={presenter.loadMore}
          empty={<CenteredMessage text={texts.nothingToShow} />}
          renderItem={(collection) => (
            <CollectionRow
              collection={collection}
              isBusy={collection.id === chosenId}
              onTap={() => void presenter.choose(collection)}
            />
          )}
          contentContainerStyle={styles.rows}
        />
      </View>
      <View style={styles.divider} />
      <View style={styles.buttons}>
        <OmbrelButton title={texts.createNewCollection} onTap={() => void presenter.create()} />
        <OmbrelTextButton title={texts.cancel} onTap={onClose} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, paddingTop: 24, paddingBottom: 8 },
  title: { paddingHorizontal: 20 },
  list: { flexShrink: 1 },
  rows: { paddingTop: 20, paddingHorizontal: 4 },
  divider: { height: 1, backgroundColor: colors.grey[300] },
  buttons: { paddingHorizontal: 20, paddingTop: 16, gap: 4 },
});
