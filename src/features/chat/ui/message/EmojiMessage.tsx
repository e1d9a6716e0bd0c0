import { StyleSheet, View } from 'react-native';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import type { MessageProps } from './MessageBubble';
import { MessageReactions } from './MessageReactions';

/** The fewer, the larger. */
const sizes = [56, 48, 40, 32, 32, 24] as const;

/** Nothing but emojis stands without a bubble. */
export function EmojiMessage({ item, count }: MessageProps & { count: number }) {
  const fontSize = sizes[Math.min(count, sizes.length) - 1]!;
  return (
    <View style={[styles.message, item.isMine && styles.mine]}>
      <OmbrelText variant="regular16" style={{ fontSize, lineHeight: fontSize * 1.25 }}>
        {item.message.content}
      </OmbrelText>
      <MessageReactions item={item} isOnPage />
    </View>
  );
}

const styles = StyleSheet.create({
  message: { gap: 4, alignItems: 'flex-start' },
  mine: { alignItems: 'flex-end' },
});
