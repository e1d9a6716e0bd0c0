import { StyleSheet, View } from 'react-native';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { imageForUrl } from 'ombrel_ui_components/src/images/imageSource';
import { OmbrelImageView } from 'ombrel_ui_components/src/images/OmbrelImageView';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../localization/strings';
import type { DraftPicture } from '../domain/KeptPictures';

interface Props {
  pictures: readonly Pick<DraftPicture, 'uri'>[];
  onRemove: (uri: string) => void;
}

/** The pictures that a comment will have, or its GIF. */
export function DraftPictures({ pictures, onRemove }: Props) {
  const { pictureLabel, removePictureLabel } = useStrings();
  if (pictures.length === 0) return null;
  return (
    <View style={styles.row}>
      {pictures.map(({ uri }) => (
        <View key={uri} style={styles.picture}>
          <OmbrelImageView source={imageForUrl(uri)} label={pictureLabel} />
          <View style={styles.remove}>
            <OmbrelIconButton
              label={removePictureLabel}
              asset="assets/images/close.webp"
              size={28}
              iconSize={16}
              backgroundColor="#00000099"
              onTap={() => onRemove(uri)}
            />
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, height: 140, marginTop: 8, paddingRight: 12, paddingLeft: 54 },
  picture: {
    flex: 1,
    maxWidth: 140,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: colors.grey[300],
  },
  remove: { position: 'absolute', top: 6, right: 6 },
});
