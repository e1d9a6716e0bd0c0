import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { chooseBesideGallery, type GalleryAsset } from '../../../core/device/gallery';
import type { PickedMedia } from '../../../core/files/PickedFile';
import { useClosePage } from '../../../core/navigation/navigation';
import { tellBySheet } from '../../../core/overlays/tellFailure';
import { useStrings } from '../../../localization/strings';
import { PhoneGallery } from '../domain/gallery/PhoneGallery';
import { GalleryAssetGrid } from './picker/GalleryAssetGrid';

/** The pictures of the gallery, to choose one. */
export default function ChooseMediaPage() {
  const close = useClosePage<PickedMedia>();
  const { chooseMedia } = useStrings();
  const [gallery] = useState(() => new PhoneGallery(['image']));
  useEffect(() => gallery.open(), [gallery]);
  const choose = async (asset: GalleryAsset) => {
    const answer = await tellBySheet(gallery.fetch(asset));
    if ('value' in answer) close(answer.value);
  };
  const chooseBeside = async () => {
    const [chosen] = (await chooseBesideGallery?.(gallery.kinds)) ?? [];
    if (chosen) close(chosen);
  };
  return (
    <View style={styles.page}>
      <OmbrelAppBar titleText={chooseMedia} backIcon="assets/images/close.webp" />
      <View style={styles.column}>
        <GalleryAssetGrid
          gallery={gallery}
          onTap={(asset) => void choose(asset)}
          onChooseBeside={() => void chooseBeside()}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: { flex: 1, ...readingColumn },
});
