import { StyleSheet, View } from 'react-native';
import { CollectionPreview } from 'ombrel_ui_components/src/collections/CollectionPreview';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { collectionPreviewImages, type Collection } from '../domain/collection';

interface Props {
  collection: Collection;
  isBusy: boolean;
  onTap: () => void;
}

export function CollectionRow({ collection, isBusy, onTap }: Props) {
  return (
    <OmbrelListTile
      title={collection.title}
      height={collectionRowHeight}
      leadingGap={12}
      leading={
        <View style={styles.preview}>
          <CollectionPreview imageUrls={collectionPreviewImages(collection)} cornerRadius={8} iconInset={2} />
        </View>
      }
      trailing={isBusy && <OmbrelLoader />}
      onTap={onTap}
    />
  );
}

export const collectionRowHeight = 52;

const styles = StyleSheet.create({ preview: { width: 32, height: 32 } });
