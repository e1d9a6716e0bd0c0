import { OmbrelAvatar } from 'ombrel_ui_components/src/avatars/OmbrelAvatar';
import { OmbrelImageOrEmojiAvatar } from 'ombrel_ui_components/src/avatars/OmbrelImageOrEmojiAvatar';
import { circleFace } from 'ombrel_ui_components/src/posts/postShapes';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useCircle } from '../../../circles/domain/CircleStore';
import type { Chat } from '../../domain/chat';

/** The face of a chat in a list. */
export function ChatAvatar({ chat: { chatType, chatImage, circleId } }: { chat: Chat }) {
  const circle = useCircle(circleId);
  if (chatType === 'GROUP') {
    const image = chatImage || 'assets/images/users.webp';
    return <OmbrelAvatar image={image} size={48} backgroundColor={colors.purple[200]} />;
  }
  const { imageUrl, emoji } = circle ? circleFace(circle) : { imageUrl: chatImage, emoji: '' };
  return (
    <OmbrelImageOrEmojiAvatar
      imageUrl={imageUrl}
      emoji={emoji || '😃'}
      size={48}
      emojiSize={26}
      backgroundColor={chatType === 'CIRCLE' ? colors.grey[200] : colors.blue[200]}
    />
  );
}
