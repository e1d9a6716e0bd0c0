import { OmbrelAvatar } from 'ombrel_ui_components/src/avatars/OmbrelAvatar';
import { OmbrelImageOrEmojiAvatar } from 'ombrel_ui_components/src/avatars/OmbrelImageOrEmojiAvatar';
import { PersonAvatar } from 'ombrel_ui_components/src/avatars/PersonAvatar';
import { circleFace } from 'ombrel_ui_components/src/posts/postShapes';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useCircle } from '../../../circles/domain/CircleStore';
import type { Chat } from '../../domain/chat';
import { partnerFace } from '../../domain/findPartner';

export function ChatAvatar({ chat }: { chat: Chat }) {
  const { chatType, chatImage, circleId } = chat;
  const circle = useCircle(circleId);
  if (chatType === 'GROUP') {
    const image = chatImage || 'assets/images/users.webp';
    return <OmbrelAvatar image={image} size={48} backgroundColor={colors.purple[200]} />;
  }
  if (chatType === 'SINGLE')
    return <PersonAvatar person={partnerFace(chat)} size={48} backgroundColor={colors.blue[200]} />;
  const { imageUrl, emoji } = circle ? circleFace(circle) : { imageUrl: chatImage, emoji: '' };
  return (
    <OmbrelImageOrEmojiAvatar
      imageUrl={imageUrl}
      emoji={emoji || '😃'}
      size={48}
      emojiSize={26}
      backgroundColor={colors.grey[200]}
    />
  );
}
