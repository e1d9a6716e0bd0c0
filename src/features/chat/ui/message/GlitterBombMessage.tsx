import { StyleSheet } from 'react-native';
import { MessageBubble, type MessageProps } from './MessageBubble';
import { MessageText } from './MessageText';

export function GlitterBombMessage(props: MessageProps) {
  return (
    <MessageBubble {...props} style={styles.bubble}>
      <MessageText item={props.item} />
    </MessageBubble>
  );
}

const styles = StyleSheet.create({ bubble: { padding: 10 } });
