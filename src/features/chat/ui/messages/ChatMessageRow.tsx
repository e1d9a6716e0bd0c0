import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelAvatar } from 'ombrel_ui_components/src/avatars/OmbrelAvatar';
import { useStrings } from '../../../../localization/strings';
import { ChatMessageView } from '../message/ChatMessageView';
import type { MessageProps } from '../message/MessageBubble';
import { NotSentMark } from './NotSentMark';
import { SentTime } from './SentTime';
import { TouchableMessage, type MessageTaps } from './TouchableMessage';

interface Props extends MessageProps {
  taps: MessageTaps;
}

/** A message with its author's picture, and its time out of sight on the right. It is drawn anew only when it changes. */
export const ChatMessageRow = memo(({ item, chatType, taps }: Props) => {
  const { message, isMine, isFirst } = item;
  const { notSent } = useStrings();
  const isOnItsWay = message.id === '' && message.status !== 'notSent';
  return (
    <View style={[styles.row, isFirst && styles.lastWord]}>
      <View style={[styles.side, isMine && styles.mine]}>
        {!isMine && <View style={styles.face}>{isFirst && <AuthorFace {...item} />}</View>}
        <View style={[styles.message, isMine && styles.mine, isOnItsWay && styles.pale]}>
          <TouchableMessage item={item} taps={taps}>
            <ChatMessageView item={item} chatType={chatType} />
          </TouchableMessage>
          {message.status === 'notSent' && <NotSentMark text={notSent} />}
        </View>
      </View>
      <SentTime time={message.createdAt} />
    </View>
  );
});

/** Of what brings something else than words only a shared post is somebody's own. */
function AuthorFace({ message: { author, component } }: MessageProps['item']) {
  if (component && component.type !== 'POST') return null;
  return <OmbrelAvatar image={author.profileImage} size={32} backgroundColor="#84C4FF" />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingBottom: 4 },
  lastWord: { paddingBottom: 12 },
  side: { flex: 1, flexDirection: 'row', paddingHorizontal: 8 },
  mine: { justifyContent: 'flex-end', alignItems: 'flex-end' },
  face: { width: 42, justifyContent: 'flex-end' },
  message: { flexShrink: 1, gap: 4, alignItems: 'flex-start', maxWidth: 480 },
  pale: { opacity: 0.3 },
});
