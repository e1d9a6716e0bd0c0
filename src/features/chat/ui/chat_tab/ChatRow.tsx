import { StyleSheet, View } from 'react-native';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { NameWithBadges } from 'ombrel_ui_components/src/signs/NameWithBadges';
import { OmbrelBlueCountBadge } from 'ombrel_ui_components/src/signs/OmbrelCountBadge';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { currentTime } from '../../../../core/state/currentTime';
import { useStore } from '../../../../core/state/useStore';
import { messageTimeLabel } from '../../../../localization/messageTimeLabel';
import { useStrings } from '../../../../localization/strings';
import type { ListedChat } from '../../domain/chat';
import { chatName } from '../../domain/chatName';
import { useChat } from '../../domain/ChatStore';
import { findPartner } from '../../domain/findPartner';
import { messagePreviewText } from '../message/messagePreviewText';
import { ChatAvatar } from './ChatAvatar';
import { useHasUnsentMessages } from './useHasUnsentMessages';
import { useUnreadCount } from './useUnreadCount';

export const chatRowHeight = 64;

interface Props {
  listedChat: ListedChat;
  onTap: () => void;
  onLongPress?: () => void;
}

/** A chat with its latest message and the number of unread ones. */
export function ChatRow({ listedChat, onTap, onLongPress }: Props) {
  const chat = useChat(listedChat.id);
  const texts = useStrings();
  const unreadCount = useUnreadCount(listedChat);
  const hasUnsentMessages = useHasUnsentMessages(listedChat.id);
  const [newestMessage] = listedChat.messages.items;
  if (!chat) return null;
  return (
    <OmbrelPressable onTap={onTap} onLongPress={onLongPress} style={styles.row}>
      <ChatAvatar chat={chat} />
      <View style={styles.texts}>
        <NameWithBadges name={chatName(chat)} isVerified={findPartner(chat)?.isVerified} />
        <OmbrelText
          variant="regular14"
          color={hasUnsentMessages ? colors.red[500] : colors.grey[600]}
          numberOfLines={1}
        >
          {hasUnsentMessages ? texts.notSent : newestMessage && messagePreviewText(newestMessage, texts)}
        </OmbrelText>
      </View>
      <View style={styles.end}>
        {newestMessage && <MessageTime time={newestMessage.createdAt} />}
        {chat.chatType !== 'CIRCLE' && unreadCount > 0 && <OmbrelBlueCountBadge count={unreadCount} />}
      </View>
    </OmbrelPressable>
  );
}

function MessageTime({ time }: { time: string }) {
  return (
    <OmbrelText variant="regular14" color={colors.grey[600]}>
      {messageTimeLabel(time, useStrings(), { now: useStore(currentTime) })}
    </OmbrelText>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: chatRowHeight,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  texts: { flex: 1, gap: 2 },
  // The same height with and without a badge, to keep the time next to the name.
  end: { alignItems: 'flex-end', gap: 2, minHeight: 42, paddingTop: 3 },
});
