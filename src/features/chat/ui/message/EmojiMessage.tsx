import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import type { MessageProps } from './MessageBubble';
import { MessageWithoutBubble } from './MessageWithoutBubble';

/** Font sizes by number of emojis. */
const fontSizes = [56, 48, 40, 32, 32, 24] as const;

/** Messages that contain only emojis have no bubble. */
export function EmojiMessage({ item, count }: MessageProps & { count: number }) {
  const fontSize = fontSizes[Math.min(count, fontSizes.length) - 1]!;
  return (
    <MessageWithoutBubble item={item}>
      <OmbrelText variant="regular16" style={{ fontSize, lineHeight: fontSize * 1.25 }}>
        {item.message.content}
      </OmbrelText>
    </MessageWithoutBubble>
  );
}
