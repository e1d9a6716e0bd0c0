import { StyleSheet } from 'react-native';
import { MessageBubble, type MessageProps } from './MessageBubble';
import { MessageReactions } from './MessageReactions';
import { MessageText } from './MessageText';

export function GlitterBombMessage(props: MessageProps) {
  return (
    <MessageBubble {...props} style={styles.bubble}>
      <MessageText item={props.item} />
      <MessageReactions item={props.item} />
    </MessageBubble>
  );
}

const styles = StyleSheet.create({ bubble: { padding: 10, gap: 8 } });
