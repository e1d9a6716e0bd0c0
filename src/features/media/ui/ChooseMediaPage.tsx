import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { PickedMedia } from '../../../core/files/PickedFile';
import { useClosePage } from '../../../core/navigation/navigation';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import { ChooseMediaPresenter } from './ChooseMediaPresenter';
import { GalleryAssetGrid } from './picker/GalleryAssetGrid';

export default function ChooseMediaPage() {
  const [, { gallery, choose, chooseOtherFiles }] = usePresenter(
    ChooseMediaPresenter,
    useClosePage<PickedMedia>(),
  );
  const { chooseMedia } = useStrings();
  return (
    <View style={styles.page}>
      <OmbrelAppBar titleText={chooseMedia} backIcon="assets/images/close.webp" />
      <View style={styles.column}>
        <GalleryAssetGrid
          gallery={gallery}
          onTap={(asset) => void choose(asset)}
          onChooseOtherFiles={() => void chooseOtherFiles()}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: { flex: 1, ...readingColumn },
});
