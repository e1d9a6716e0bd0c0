import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { imageForUrl } from 'ombrel_ui_components/src/images/imageSource';
import { OmbrelImageView } from 'ombrel_ui_components/src/images/OmbrelImageView';
import { OmbrelPagedGridView } from 'ombrel_ui_components/src/lists/OmbrelPagedGridView';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import type { SearchedList } from '../../../../core/lists/SearchedList';
import { useStore } from '../../../../core/state/useStore';

interface Props<Item> {
  list: SearchedList<Item, unknown>;
  pictureOf: (item: Item) => string;
  labelOf: (item: Item) => string;
  onChoose: (item: Item) => void;
  /** Shown on top of the picture. */
  renderOverlay?: (item: Item) => ReactElement;
}

export function GifGrid<Item>({ list, pictureOf, labelOf, onChoose, renderOverlay }: Props<Item>) {
  const { list: items, status } = useStore(list.state);
  return (
    <View style={styles.grid}>
      <OmbrelPagedGridView
        list={items}
        keyOf={pictureOf}
        columns={2}
        gap={8}
        aspectRatio={1.3}
        onLoadMore={list.loadNextPage}
        loading={<View />}
        renderItem={(item) => (
          <OmbrelPressable label={labelOf(item)} onTap={() => onChoose(item)} style={styles.tile}>
            <OmbrelImageView source={imageForUrl(pictureOf(item), { fit: 'contain' })} />
            {renderOverlay?.(item)}
          </OmbrelPressable>
        )}
      />
      {status === 'pending' && (
        <View style={styles.loader}>
          <OmbrelLoader />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Each cell adds half of the gap on both sides.
  grid: { flex: 1, marginHorizontal: -4 },
  tile: { flex: 1, borderRadius: 10, overflow: 'hidden', backgroundColor: '#000000' },
  loader: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
