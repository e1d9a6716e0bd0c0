import type { ReactElement } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { CollectionPreview } from 'ombrel_ui_components/src/collections/CollectionPreview';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelPagedGridView } from 'ombrel_ui_components/src/lists/OmbrelPagedGridView';
import type { PaginatedList } from '../../../../core/paging';
import { collectionPreviewImages, type Collection } from '../../domain/collection';

interface Props {
  collections: PaginatedList<Collection>;
  onLoadMore: () => Promise<unknown>;
  onOpenCollection: (collection: Collection) => void;
  /** Renders the header with the given style, which makes it wider than the rows of the grid. */
  header: (style: ViewStyle) => ReactElement;
  empty: ReactElement;
}

/** A user's collections, each with a preview of its first posts. */
export function CollectionGrid({ collections, onLoadMore, onOpenCollection, header, empty }: Props) {
  const width = Math.min(useWindowDimensions().width, readingColumn.maxWidth);
  return (
    <View style={styles.grid}>
      <OmbrelPagedGridView
        list={collections}
        keyOf={({ id }) => id}
        columns={2}
        gap={0.04 * width}
        aspectRatio={0.8}
        onLoadMore={onLoadMore}
        header={header({ marginHorizontal: -0.06 * width, marginBottom: 0.06 * width })}
        empty={empty}
        contentContainerStyle={{ paddingHorizontal: 0.08 * width, paddingBottom: 0.06 * width }}
        renderItem={(collection) => (
          <CollectionPreview
            imageUrls={collectionPreviewImages(collection)}
            title={{
              name: collection.title,
              isPublic: collection.isPublic,
              postsCount: collection.postsCount,
            }}
            onTap={() => onOpenCollection(collection)}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({ grid: { ...readingColumn, flex: 1 } });
