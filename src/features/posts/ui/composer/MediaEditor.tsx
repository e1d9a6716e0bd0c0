import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { pickImages } from '../../../../core/device/imagePicker';
import type { PickedMedia } from '../../../../core/files/PickedFile';
import { useStrings } from '../../../../localization/strings';

interface Props {
  kind: 'IMAGE' | 'VIDEO';
  onMedia: (media: PickedMedia) => void;
}

/** Where the picture or video of a post comes from. */
export function MediaEditor({ onMedia }: Props) {
  const { gallery } = useStrings();
  const pick = async () => {
    const [image] = await pickImages(1);
    if (image) onMedia(image);
  };
  return (
    <View style={styles.page}>
      <OmbrelAppBar backIcon="assets/images/close.webp" iconColor="#FFFFFF" />
      <View style={styles.row}>
        <OmbrelIconButton
          label={gallery}
          style="blurred"
          asset="assets/images/image.webp"
          onTap={() => void pick()}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'space-between', backgroundColor: colors.grey[800] },
  row: { paddingHorizontal: 24, paddingBottom: 96 },
});
