import { CircleInviteMessage } from './CircleInviteMessage';
import { countEmojis } from './countEmojis';
import { EmojiMessage } from './EmojiMessage';
import { GlitterBombMessage } from './GlitterBombMessage';
import type { MessageProps } from './MessageBubble';
import { SharedPostMessage } from './SharedPostMessage';
import { WrittenMessage } from './WrittenMessage';

/** Renders a message of any kind, without the avatar and time next to it. */
export function ChatMessageView(props: MessageProps) {
  const { component, content, attachments, replyContent } = props.item.message;
  switch (component?.type) {
    case 'CIRCLE_INVITE':
      return <CircleInviteMessage {...props} circleId={component.circleId} />;
    case 'GLITTER_BOMB':
      return <GlitterBombMessage {...props} />;
    case 'POST':
      return <SharedPostMessage {...props} postId={component.postId} />;
    case 'UNKNOWN':
      return null;
    case undefined: {
      const emojiCount = attachments.length > 0 || replyContent ? 0 : countEmojis(content);
      return emojiCount > 0 ? <EmojiMessage {...props} count={emojiCount} /> : <WrittenMessage {...props} />;
    }
  }
}
