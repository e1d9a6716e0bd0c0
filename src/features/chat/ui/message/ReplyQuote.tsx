import { StyleSheet, View } from 'react-native';
import { BlurredThumbnail } from 'ombrel_ui_components/src/media/BlurredThumbnail';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStore } from '../../../../core/state/useStore';
import { locate } from '../../../../dependency_injection/locator';
import { AttachmentBlurStore } from '../../domain/AttachmentBlurStore';
import { isDocument, type ChatAttachment, type ChatMessage } from '../../domain/chatMessage';
import { openAttachments } from '../../domain/openAttachments';
import { QuoteBox } from './QuoteBox';
import { PressableInMessage } from './MessageTouch';

/** The quoted message above the text of a reply. A tap shows its pictures. */
export function ReplyQuote({ message, isInOwnMessage }: { message: ChatMessage; isInOwnMessage: boolean }) {
  const { author, content, attachments } = message;
  const picture = attachments.find((attachment) => !isDocument(attachment));
  const color = isInOwnMessage ? colors.grey[100] : '#000000B3';
  const quote = (
    <QuoteBox
      bar={isInOwnMessage ? '#F5F5F5' : '#4CA7FB'}
      background={isInOwnMessage ? '#00000026' : `${colors.blue[600]}14`}
    >
      {picture && <Thumbnail picture={picture} />}
      <View style={styles.texts}>
        <OmbrelText variant="medium14" color={color} numberOfLines={1}>
          @{author.username}
        </OmbrelText>
        {content !== '' && (
          <OmbrelText variant="regular14" color={color} numberOfLines={3}>
            {content}
          </OmbrelText>
        )}
      </View>
    </QuoteBox>
  );
  if (!picture) return quote;
  return <PressableInMessage onTap={() => void openAttachments(message)}>{quote}</PressableInMessage>;
}

function Thumbnail({ picture }: { picture: ChatAttachment }) {
  const blurStore = locate(AttachmentBlurStore);
  useStore(blurStore);
  return (
    <View style={styles.thumbnail}>
      <BlurredThumbnail
        url={thumbnailOf(picture)}
        isBlurred={blurStore.isBlurred(picture.id)}
        onReveal={() => blurStore.unblurAttachment(picture.id)}
      />
    </View>
  );
}

/** Returns the URL of an attachment's thumbnail. A local file has none, so its own URL is used. */
function thumbnailOf({ thumbUrl, url }: ChatAttachment): string {
  if (thumbUrl !== '') return thumbUrl;
  return /^https?:/.test(url) ? url.replace(/\.[^./]*$/, '_thumb.jpg') : url;
}

const styles = StyleSheet.create({
  texts: { flexShrink: 1, gap: 1 },
  thumbnail: { width: 32, height: 32, borderRadius: 4, overflow: 'hidden' },
});
