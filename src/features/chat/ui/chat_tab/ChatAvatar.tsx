import { OmbrelAvatar } from 'ombrel_ui_components/src/avatars/OmbrelAvatar';
import { OmbrelImageOrEmojiAvatar } from 'ombrel_ui_components/src/avatars/OmbrelImageOrEmojiAvatar';
import { PersonAvatar } from 'ombrel_ui_components/src/avatars/PersonAvatar';
import { circleAvatarProps } from 'ombrel_ui_components/src/posts/postShapes';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useCircle } from '../../../circles/domain/CircleStore';
import type { Chat } from '../../domain/chat';
import { partnerAvatar } from '../../domain/findPartner';

export function ChatAvatar({ chat }: { chat: Chat }) {
  const { chatType, chatImage, circleId } = chat;
  const circle = useCircle(circleId);
  if (chatType === 'GROUP') {
    const image = chatImage || 'assets/images/users.webp';
    return <OmbrelAvatar image={image} size={48} backgroundColor={colors.purple[200]} />;
  }
  if (chatType === 'SINGLE')
    return <PersonAvatar person={partnerAvatar(chat)} size={48} backgroundColor={colors.blue[200]} />;
  const { imageUrl, emoji } = circle ? circleAvatarProps(circle) : { imageUrl: chatImage, emoji: '' };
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
