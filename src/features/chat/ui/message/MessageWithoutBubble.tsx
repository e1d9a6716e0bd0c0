import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import type { ChatMessageListItem } from '../../domain/open_chat/messageRows';
import { MessageReactions } from './MessageReactions';

/** Shows the reactions below the message, directly on the page. */
export function MessageWithoutBubble({ item, children }: { item: ChatMessageListItem; children: ReactNode }) {
  return (
    <PlainView style={[styles.message, item.isMine && styles.mine]}>
      {children}
      <MessageReactions item={item} isOutsideBubble />
    </PlainView>
  );
}

const styles = StyleSheet.create({
  message: { gap: 4, alignItems: 'flex-start', maxWidth: '100%' },
  mine: { alignItems: 'flex-end' },
});
