import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { useStrings } from '../../../../localization/strings';
import { ChatMessageView } from '../message/ChatMessageView';
import type { MessageProps } from '../message/MessageBubble';
import { MessageWithAvatar } from './MessageWithAvatar';
import { NotSentMark } from './NotSentMark';
import { SentTime } from './SentTime';
import { TouchableMessage, type MessageTaps } from './TouchableMessage';

interface Props extends MessageProps {
  taps: MessageTaps;
}

/** A message with its author's avatar, and its time hidden on the right. Memoized: re-renders only when it changes. */
export const ChatMessageRow = memo(({ item, chatType, taps }: Props) => {
  const { message, isFirst } = item;
  const { notSent } = useStrings();
  const isInFlight = message.id === '' && message.status !== 'notSent';
  return (
    <PlainView style={[styles.row, isFirst && styles.lastInRun]}>
      <MessageWithAvatar item={item} style={isInFlight && styles.inFlight}>
        <TouchableMessage item={item} taps={taps}>
          <ChatMessageView item={item} chatType={chatType} />
        </TouchableMessage>
        {message.status === 'notSent' && <NotSentMark text={notSent} />}
      </MessageWithAvatar>
      <SentTime time={message.createdAt} />
    </PlainView>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingBottom: 4 },
  lastInRun: { paddingBottom: 12 },
  // Android applies `opacity` to each view separately, so the bubble would show through the picture and text on it.
  inFlight: { filter: 'opacity(0.3)' },
});
