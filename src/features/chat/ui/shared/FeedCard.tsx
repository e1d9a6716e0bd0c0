import { useRef, type ComponentRef } from 'react';
import { ScrollView, StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import { OmbrelImageOrEmojiAvatar } from 'ombrel_ui_components/src/avatars/OmbrelImageOrEmojiAvatar';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { inert } from 'ombrel_ui_components/src/focus/inert';
import { circleAvatarProps } from 'ombrel_ui_components/src/posts/postShapes';
import { usePrefersReducedMotion } from 'ombrel_ui_components/src/motion/usePrefersReducedMotion';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { formatCompactCount } from 'ombrel_ui_components/src/text/formatCompactCount';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { UserStore } from '../../../../core/session/UserStore';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import { mayChat } from '../../../circles/domain/circleRights';
import { useCircle } from '../../../circles/domain/CircleStore';
import type { Chat } from '../../domain/chat';
import type { ChatMessage } from '../../domain/chatMessage';
import { buildMessageRows } from '../../domain/open_chat/messageRows';
import { ChatMessageView } from '../message/ChatMessageView';
import { screenReaderText } from '../message/screenReaderText';
import { MessageWithAvatar } from '../message_list/MessageWithAvatar';

const headerHeight = 48;
const messagesHeight = 236;
const borderWidth = 6;
const gap = 12;
export const feedCardHeight = headerHeight + messagesHeight + 2 * borderWidth + gap;

interface Props {
  chat: Pick<Chat, 'name' | 'circleId' | 'participantsCount'>;
  /** Newest first. */
  messages: readonly ChatMessage[];
  onTap?: () => void;
  onCircleTap: () => void;
  /** A reported message to highlight. All messages are shown then, and can be scrolled. */
  reportedMessageId?: Id;
}

/** A circle with messages of its chat: the latest ones, or those around a reported one. */
export function FeedCard({ chat, messages, onTap, onCircleTap, reportedMessageId }: Props) {
  const circle = useCircle(chat.circleId);
  const { chatDisabledOrNoPermission } = useStrings();
  const canSend = mayChat(circle);
  return (
    <OmbrelPressable
      role="none"
      onTap={onTap}
      style={[styles.card, reportedMessageId !== undefined && styles.canShrink]}
    >
      <Header chat={chat} onTap={onTap} onCircleTap={onCircleTap} />
      {reportedMessageId === undefined ? (
        <LastMessages messages={messages.slice(0, maxPreviewMessages)} isReadOnly={!canSend} />
      ) : (
        <MessagesAroundReported messages={messages} reportedId={reportedMessageId} />
      )}
      {!canSend && (
        <OmbrelText variant="regular14" color={colors.grey[600]} style={styles.notice}>
          {chatDisabledOrNoPermission}
        </OmbrelText>
      )}
    </OmbrelPressable>
  );
}

function Header({ chat, onTap, onCircleTap }: Pick<Props, 'chat' | 'onTap' | 'onCircleTap'>) {
  const { name, circleId, participantsCount } = chat;
  const circle = useCircle(circleId);
  const { membersCount, circlePage } = useStrings();
  return (
    <View style={styles.header}>
      {circle && (
        <OmbrelPressable label={`${circlePage}: ${circle.name}`} onTap={onCircleTap}>
          <OmbrelImageOrEmojiAvatar
            {...circleAvatarProps(circle)}
            size={48}
            emojiSize={20}
            backgroundColor={colors.grey[100]}
          />
        </OmbrelPressable>
      )}
      <OmbrelPressable onTap={onTap} style={styles.name}>
        <OmbrelText variant="medium16" numberOfLines={2}>
          {name.toLowerCase()}
        </OmbrelText>
      </OmbrelPressable>
      <OmbrelText variant="regular14" color={colors.grey[600]}>
        {membersCount(formatCompactCount(participantsCount))}
      </OmbrelText>
    </View>
  );
}

/** More messages don't fit, however short they are. */
const maxPreviewMessages = 6;

/** A static preview: nothing in the messages can be tapped. */
function LastMessages({ messages, isReadOnly }: { messages: readonly ChatMessage[]; isReadOnly: boolean }) {
  const texts = useStrings();
  const lines = messages.map((message) => screenReaderText(message, texts)).toReversed();
  return (
    <View accessible role="img" aria-label={lines.join('\n') || texts.noMessagesYet}>
      <View {...inert()} style={[styles.messages, isReadOnly && styles.readOnly]}>
        {messages.length === 0 && <CenteredMessage text={texts.noMessagesYet} />}
        {rowsOf(messages).map((item) => (
          <View key={item.key} style={[styles.message, item.isFirst && styles.lastInRun]}>
            <MessageWithAvatar item={item}>
              <ChatMessageView item={item} chatType="CIRCLE" />
            </MessageWithAvatar>
          </View>
        ))}
      </View>
    </View>
  );
}

function MessagesAroundReported({
  messages,
  reportedId,
}: {
  messages: readonly ChatMessage[];
  reportedId: Id;
}) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const hasScrolled = useRef(false);
  const prefersReducedMotion = usePrefersReducedMotion();
  const scrollToReported = ({ nativeEvent }: LayoutChangeEvent) => {
    if (hasScrolled.current) return;
    hasScrolled.current = true;
    scroller.current?.scrollTo({ y: nativeEvent.layout.y - 80, animated: !prefersReducedMotion });
  };
  return (
    <ScrollView ref={scroller} style={styles.reportedList}>
      {rowsOf(messages).map((item) => {
        const isReported = item.message.id === reportedId;
        return (
          <View
            key={item.key}
            onLayout={isReported ? scrollToReported : undefined}
            style={[styles.message, styles.notTouchable, isReported && styles.reported]}
          >
            <MessageWithAvatar item={item}>
              <ChatMessageView item={item} chatType="CIRCLE" />
            </MessageWithAvatar>
          </View>
        );
      })}
    </ScrollView>
  );
}

const rowsOf = (messages: readonly ChatMessage[]) =>
  buildMessageRows(messages, {
    keyOf: ({ id }) => id,
    myId: locate(UserStore).value.user.id,
    inGroupConversation: true,
  });

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    marginVertical: gap / 2,
    borderWidth,
    borderColor: colors.grey[100],
    borderRadius: 16,
    backgroundColor: colors.grey[100],
    boxShadow: '0px 16px 40px 0px #0000000D',
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: headerHeight, paddingRight: 8 },
  name: { flex: 1 },
  messages: {
    height: messagesHeight,
    justifyContent: 'flex-end',
    overflow: 'hidden',
    borderBottomLeftRadius: 16,
    borderBottomRightRadius: 16,
    backgroundColor: `${colors.grey[200]}80`,
    pointerEvents: 'none',
  },
  canShrink: { flexShrink: 1 },
  reportedList: { flexGrow: 0, flexShrink: 1, backgroundColor: `${colors.grey[200]}80` },
  notTouchable: { pointerEvents: 'none', paddingTop: 4 },
  reported: { backgroundColor: colors.red[200] },
  readOnly: { backgroundColor: '#0000001A' },
  message: { flexDirection: 'row', flexShrink: 0, paddingBottom: 4 },
  lastInRun: { paddingBottom: 12 },
  notice: { padding: 8, textAlign: 'center' },
});
