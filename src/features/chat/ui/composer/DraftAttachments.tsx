import { ScrollView, StyleSheet } from 'react-native';
import { PickedPicture } from '../../../media/ui/shared/PickedPicture';
import { isDocument, type PickedAttachment } from '../../domain/chatMessage';

interface Props {
  attachments: readonly PickedAttachment[];
  onRemove: (attachment: PickedAttachment) => void;
}

export function DraftAttachments({ attachments, onRemove }: Props) {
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
        <PickedPicture
          key={attachment.url}
          uri={attachment.url}
          isVideo={attachment.fileType === 'video'}
          documentName={isDocument(attachment) ? attachment.filename : undefined}
          onRemove={() => onRemove(attachment)}
          style={styles.picture}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginTop: 8 },
  content: { gap: 8, paddingHorizontal: 12 },
  picture: { width: 90, height: 90 },
});
