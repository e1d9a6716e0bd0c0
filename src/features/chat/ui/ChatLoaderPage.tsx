import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { replacePage, useClosePage } from '../../../core/navigation/navigation';
import { showFailureSheet } from '../../../core/overlays/overlays';
import type { Id } from '../../../core/paging';
import { displayableChatFailure } from '../domain/displayableChatFailure';
import { loadChat } from '../domain/loadChat';
import { trackChatOpened } from '../domain/trackChatEvents';

/** Reads a chat of which only the id is known, and makes room for it. */
export default function ChatLoaderPage({ chatId }: { chatId: Id }) {
  const close = useClosePage();
  const open = useEffectEvent(async (isClosed: () => boolean) => {
    const chat = await loadChat(chatId);
    if (isClosed()) return;
    if ('failure' in chat) {
      await showFailureSheet(displayableChatFailure(chat.failure));
      return close();
    }
    trackChatOpened(chat.value, 'chat_deep_link');
    replacePage('Chat', { chat: chat.value });
  });
  useEffect(() => {
    let isClosed = false;
    void open(() => isClosed);
    return () => void (isClosed = true);
  }, [chatId]);
  return (
    <View style={styles.page}>
      <OmbrelLoader />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
