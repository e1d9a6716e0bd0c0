import { ScrollView, StyleSheet, View } from 'react-native';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { imageForUrl } from 'ombrel_ui_components/src/images/imageSource';
import { OmbrelImageView } from 'ombrel_ui_components/src/images/OmbrelImageView';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import { VideoThumbnail } from '../../../media/ui/shared/VideoThumbnail';
import type { PickedAttachment } from '../../domain/chatMessage';

interface Props {
  attachments: readonly PickedAttachment[];
  onRemove: (attachment: PickedAttachment) => void;
}

/** What will go out with the message. */
export function DraftAttachments({ attachments, onRemove }: Props) {
  const { pictureLabel, removePictureLabel } = useStrings();
  if (attachments.length === 0) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.strip}
      contentContainerStyle={styles.content}
    >
      {attachments.map((attachment) => (
        <View key={attachment.url} style={styles.picture}>
          {attachment.fileType === 'video' ? (
            <VideoThumbnail uri={attachment.url} />
          ) : (
            <OmbrelImageView source={imageForUrl(attachment.url)} label={pictureLabel} />
          )}
          <View style={styles.remove}>
            <OmbrelIconButton
              label={removePictureLabel}
              asset="assets/images/close.webp"
              size={24}
              iconSize={14}
              backgroundColor="#00000099"
              onTap={() => onRemove(attachment)}
            />
          </View>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginTop: 8 },
  content: { gap: 8, paddingHorizontal: 12 },
  picture: { width: 90, height: 90, borderRadius: 12, overflow: 'hidden', backgroundColor: colors.grey[300] },
  remove: { position: 'absolute', top: 6, right: 6 },
});
