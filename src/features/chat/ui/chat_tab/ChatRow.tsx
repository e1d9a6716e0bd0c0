import { StyleSheet, View } from 'react-native';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { NameWithBadges } from 'ombrel_ui_components/src/signs/NameWithBadges';
import { OmbrelBlueCountBadge } from 'ombrel_ui_components/src/signs/OmbrelCountBadge';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { messageTimeLabel } from '../../../../localization/messageTimeLabel';
import { useStrings } from '../../../../localization/strings';
import type { Chat } from '../../domain/chat';
import { findPartner } from '../../domain/chatMembers';
import { messagePreviewText } from '../message/messagePreviewText';
import { useToday } from '../useToday';
import { ChatAvatar } from './ChatAvatar';
import { useUnreadCount } from './useUnreadCount';

export const chatRowHeight = 64;

interface Props {
  chat: Chat;
  onTap: (chat: Chat) => void;
  onLongPress?: (chat: Chat) => void;
}

/** A chat, what was said there last, and how much of it is unread. */
export function ChatRow({ chat, onTap, onLongPress }: Props) {
  const texts = useStrings();
  const unread = useUnreadCount(chat);
  const today = useToday();
  const partner = chat.chatType === 'SINGLE' ? findPartner(chat.participants) : undefined;
  const [newest] = chat.messages.items;
  return (
    <OmbrelPressable
      onTap={() => onTap(chat)}
      onLongPress={onLongPress && (() => onLongPress(chat))}
      style={styles.row}
    >
      <ChatAvatar chat={chat} />
      <View style={styles.texts}>
        <NameWithBadges
          name={partner ? `@${partner.username}` : chat.name}
          isVerified={partner?.isVerified}
        />
        <OmbrelText variant="regular14" color={colors.grey[600]} numberOfLines={1}>
          {newest && messagePreviewText(newest, texts)}
        </OmbrelText>
      </View>
      <View style={styles.end}>
        {newest && <LastTime key={today} time={newest.createdAt} />}
        {chat.chatType !== 'CIRCLE' && unread > 0 && <OmbrelBlueCountBadge count={unread} />}
      </View>
    </OmbrelPressable>
  );
}

function LastTime({ time }: { time: string }) {
  return (
    <OmbrelText variant="regular14" color={colors.grey[600]}>
      {messageTimeLabel(time, useStrings())}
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
  // As high with a badge as without, so that the time stands beside the name.
  end: { alignItems: 'flex-end', gap: 2, minHeight: 42, paddingTop: 3 },
});
