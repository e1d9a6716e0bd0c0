import { useEffect, useRef, useState, type ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { OmbrelPullAside } from 'ombrel_ui_components/src/gestures/OmbrelPullAside';
import { PagedListEnd } from 'ombrel_ui_components/src/lists/PagedListEnd';
import { useLoadMore } from 'ombrel_ui_components/src/lists/useLoadMore';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import type { ChatType } from '../../domain/chat';
import type { ChatMessagesService } from '../../domain/open_chat/ChatMessagesService';
import { ChatMessageRow } from './ChatMessageRow';
import { DayPill } from './DayPill';
import { MessageScroller } from './MessageScroller';
import { sentTimeWidth } from './SentTime';
import { NewMessageAnnouncer } from './NewMessageAnnouncer';
import type { MessageTaps } from './TouchableMessage';
import { addDayHeadings } from './addDayHeadings';

interface Props {
  messages: ChatMessagesService;
  chatType: ChatType;
  taps: MessageTaps;
}

/** The messages of a chat, newest at the bottom. Loads older ones on scrolling up. */
export function ChatMessageList({ messages, chatType, taps }: Props) {
  const state = useStore(messages.state);
  const { rows, hasOlder, sendCount } = state;
  const { newestMessagesLabel, noMessagesYet } = useStrings();
  const scroller = useRef<ComponentRef<typeof MessageScroller>>(null);
  const [isFarFromNewest, setIsFarFromNewest] = useState(false);
  const { scrollProps, needsRetry, retry } = useLoadMore({
    list: { items: rows, pageInfo: { hasNextPage: hasOlder, needsRetry: state.needsRetry } },
    onLoadMore: messages.loadOlder,
    threshold: 3000,
    end: 'top',
  });

  // Scroll to each message that the user sends.
  useEffect(() => {
    if (sendCount > 0) scroller.current?.showNewest();
  }, [sendCount]);

  return (
    <View style={styles.list}>
      <NewMessageAnnouncer rows={rows} hasOlder={hasOlder} />
      <OmbrelPullAside hiddenWidth={sentTimeWidth}>
        <MessageScroller
          ref={scroller}
          entries={addDayHeadings(rows, hasOlder)}
          renderEntry={(entry) =>
            'day' in entry ? (
              <DayPill day={entry.day} />
            ) : (
              <ChatMessageRow item={entry} chatType={chatType} taps={taps} />
            )
          }
          top={
            <View style={styles.top}>
              <PagedListEnd hasMore={hasOlder} needsRetry={needsRetry} onRetry={retry} />
              {!hasOlder && rows.length === 0 && <CenteredMessage text={noMessagesYet} />}
            </View>
          }
          scrollProps={scrollProps}
          onFarFromNewest={setIsFarFromNewest}
          corner={
            isFarFromNewest && (
              <View style={styles.newest}>
                <OmbrelIconButton
                  label={newestMessagesLabel}
                  asset="assets/images/arrow_down.webp"
                  iconSize={12}
                  iconColor={colors.grey[700]}
                  backgroundColor={colors.grey[100]}
                  onTap={() => scroller.current?.showNewest()}
                />
              </View>
            )
          }
        />
      </OmbrelPullAside>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, overflow: 'hidden', backgroundColor: colors.grey[100] },
  top: { minHeight: 56, marginRight: sentTimeWidth },
  newest: {
    position: 'absolute',
    right: sentTimeWidth + 12,
    bottom: 12,
    borderRadius: 20,
    boxShadow: '0px 2px 8px 0px #00000029',
  },
});
