import { StyleSheet, View } from 'react-native';
import type { ChatMessage } from '../domain/chatMessage';

/** The pictures and videos of a message, as large as the screen. */
export default function ChatAttachmentsPage({ message }: { message: ChatMessage; startsWith: number }) {
  return <View style={styles.page} key={message.id} />;
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#000000' } });
