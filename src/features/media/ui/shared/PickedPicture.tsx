import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { imageForUrl } from 'ombrel_ui_components/src/images/imageSource';
import { OmbrelImageView } from 'ombrel_ui_components/src/images/OmbrelImageView';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import { VideoThumbnail } from './VideoThumbnail';

interface Props {
  uri: string;
  isVideo?: boolean;
  /** Set for a document, which has no picture to show. */
  documentName?: string;
  onRemove: () => void;
  style: StyleProp<ViewStyle>;
}

/** An attachment that isn't sent yet, with a button to remove it. */
export function PickedPicture({ uri, isVideo = false, documentName, onRemove, style }: Props) {
  const { pictureLabel, removePictureLabel } = useStrings();
  return (
    <View style={[styles.picture, style]}>
      {documentName !== undefined ? (
        <View style={styles.document}>
          <OmbrelImageAsset name="assets/images/paper.webp" width={24} />
          <OmbrelText variant="regular14" numberOfLines={2} style={centeredText}>
            {documentName}
          </OmbrelText>
        </View>
      ) : isVideo ? (
        <VideoThumbnail uri={uri} />
      ) : (
        <OmbrelImageView source={imageForUrl(uri)} label={pictureLabel} />
      )}
      <View style={styles.remove}>
        <OmbrelIconButton
          label={removePictureLabel}
          asset="assets/images/close.webp"
          size={28}
          iconSize={16}
          backgroundColor="#00000099"
          onTap={onRemove}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { borderRadius: 12, overflow: 'hidden', backgroundColor: colors.grey[300] },
  document: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', gap: 4, padding: 6 },
  remove: { position: 'absolute', top: 6, right: 6 },
});
