import { StyleSheet } from 'react-native';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { NameWithBadges } from 'ombrel_ui_components/src/signs/NameWithBadges';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { openUserProfile } from '../../../profiles/domain/openUserProfile';
import { isDocument } from '../../domain/chatMessage';
import { AttachedFile } from './AttachedFile';
import { AttachmentGrid } from './AttachmentGrid';
import { MessageBubble, type MessageProps } from './MessageBubble';
import { MessageLinkPreview } from './MessageLinkPreview';
import { MessageReactions } from './MessageReactions';
import { MessageText } from './MessageText';
import { PressableInMessage } from './MessageTouch';
import { ReplyQuote } from './ReplyQuote';

/** A regular message, with text, attachments or both. */
export function WrittenMessage(props: MessageProps) {
  const { item, chatType } = props;
  const { message, isMine, inGroupConversation } = item;
  const { author, role, replyContent, content, embeds, reactions } = message;
  const files = message.attachments.filter(isDocument);
  const pictures = message.attachments.filter((attachment) => !isDocument(attachment));
  const isModerator = chatType === 'CIRCLE' && (role === 'MODERATOR' || role === 'DIRECTOR');
  const previews = embeds.filter(({ status }) => status === 'SUCCESS');
  const showsAuthor = inGroupConversation && !isMine;
  const hasHeader = showsAuthor || replyContent !== undefined;
  const hasBody =
    content !== '' || previews.length > 0 || files.length > 0 || reactions.some(({ count }) => count > 0);
  return (
    <MessageBubble {...props} style={pictures.length > 0 && styles.asWideAsPictures}>
      {hasHeader && (
        <PlainView style={styles.header}>
          {replyContent && <ReplyQuote message={replyContent} isInOwnMessage={isMine} />}
          {showsAuthor && (
            // Not focusable: keyboard and screen reader users can open the profile with the avatar.
            <PressableInMessage
              role="none"
              hitSlop={6}
              onTap={() => void openUserProfile(author.id)}
              style={styles.author}
            >
              <NameWithBadges
                name={`@${author.username}`}
                isVerified={author.isVerified}
                isModerator={isModerator}
                textStyle={styles.name}
              />
            </PressableInMessage>
          )}
        </PlainView>
      )}
      {pictures.length > 0 && <AttachmentGrid message={message} pictures={pictures} />}
      {hasBody && (
        <PlainView style={[styles.body, hasHeader && pictures.length === 0 && styles.belowHeader]}>
          {files.map((file) => (
            <AttachedFile key={file.id || file.url} file={file} isInOwnMessage={isMine} />
          ))}
          {content !== '' && <MessageText item={item} />}
          {previews.map((embed) => (
            <MessageLinkPreview key={embed.id} preview={embed.linkMetaData} />
          ))}
          <MessageReactions item={item} />
        </PlainView>
      )}
    </MessageBubble>
  );
}

const styles = StyleSheet.create({
  // Otherwise long texts would make the bubble wider than the pictures.
  asWideAsPictures: { width: 264 },
  header: { padding: 10, gap: 8 },
  author: { alignSelf: 'flex-start', maxWidth: '100%' },
  name: { fontSize: 14, lineHeight: 17, color: colors.blue[700] },
  body: { padding: 10, gap: 8 },
  belowHeader: { paddingTop: 0, marginTop: -7 },
});
