import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { OmbrelPullAside } from 'ombrel_ui_components/src/gestures/OmbrelPullAside';
import { PagedListEnd } from 'ombrel_ui_components/src/lists/PagedListEnd';
import { useLoadMore } from 'ombrel_ui_components/src/lists/useLoadMore';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import type { ChatMessagesService } from '../../domain/ChatMessagesService';
import type { ChatType } from '../../domain/chatType';
import { ChatMessageRow } from './ChatMessageRow';
import { DayPill } from './DayPill';
import { sentTimeWidth } from './SentTime';
import type { MessageTaps } from './TouchableMessage';
import { useNewestInSight } from './useNewestInSight';
import { withDays, type ChatEntry } from './withDays';

interface Props {
  messages: ChatMessagesService;
  chatType: ChatType;
  taps: MessageTaps;
}

/** The messages of a chat, the newest at the bottom. Older ones come in on top, and nobody loses their place. */
export function ChatMessageList({ messages, chatType, taps }: Props) {
  const { rows, hasOlder } = useStore(messages.state);
  const { newestMessagesLabel } = useStrings();
  const list = useRef<FlashListRef<ChatEntry>>(null);
  const { scrollProps, isStuck, retry } = useLoadMore({
    list: { items: rows, pageInfo: { lastId: rows[0]?.key ?? '', hasNextPage: hasOlder } },
    onLoadMore: messages.loadOlder,
    threshold: 1500,
    end: 'top',
  });
  const newest = useNewestInSight(list, rows.at(-1));

  return (
    <View style={styles.room}>
      <OmbrelPullAside hidden={sentTimeWidth}>
        <FlashList
          ref={list}
          data={withDays(rows, hasOlder)}
          keyExtractor={({ key }) => key}
          getItemType={(entry) => ('day' in entry ? 'day' : 'message')}
          renderItem={({ item: entry }) =>
            'day' in entry ? (
              <DayPill day={entry.day} />
            ) : (
              <ChatMessageRow item={entry} chatType={chatType} taps={taps} />
            )
          }
          maintainVisibleContentPosition={startingAtNewest}
          {...scrollProps}
          onScroll={(event) => {
            scrollProps.onScroll(event);
            newest.onScroll(event);
          }}
          onContentSizeChange={(width, height) => {
            scrollProps.onContentSizeChange(width, height);
            newest.follow();
          }}
          onLayout={(event) => {
            scrollProps.onLayout(event);
            newest.follow();
          }}
          keyboardDismissMode="interactive"
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          ListHeaderComponent={
            <View style={styles.top}>
              <PagedListEnd hasMore={hasOlder} isStuck={isStuck} onRetry={retry} />
            </View>
          }
          contentContainerStyle={styles.content}
        />
      </OmbrelPullAside>
      {newest.isAway && (
        <View style={styles.newest}>
          <OmbrelIconButton
            label={newestMessagesLabel}
            asset="assets/images/arrow_down.webp"
            iconSize={12}
            iconColor={colors.grey[700]}
            backgroundColor={colors.grey[100]}
            onTap={newest.showNewest}
          />
        </View>
      )}
    </View>
  );
}

const startingAtNewest = { startRenderingFromBottom: true };

const styles = StyleSheet.create({
  room: { flex: 1, overflow: 'hidden', backgroundColor: colors.grey[100] },
  top: { minHeight: 56, marginRight: sentTimeWidth },
  content: { paddingBottom: 25 },
  newest: {
    position: 'absolute',
    right: 12,
    bottom: 12,
    borderRadius: 20,
    boxShadow: '0px 2px 8px 0px #00000029',
  },
});
