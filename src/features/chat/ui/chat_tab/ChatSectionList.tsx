import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef, useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelSearchField } from 'ombrel_ui_components/src/inputs/OmbrelSearchField';
import { DeferredRender } from 'ombrel_ui_components/src/layout/DeferredRender';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { OmbrelRefreshable } from 'ombrel_ui_components/src/lists/OmbrelRefreshable';
import { RefreshButton } from 'ombrel_ui_components/src/lists/RefreshButton';
import { RefreshableScrollView } from 'ombrel_ui_components/src/lists/RefreshableScrollView';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { NotLoadedNotice } from 'ombrel_ui_components/src/notices/NotLoadedNotice';
import { SearchAnnouncement } from '../../../../core/lists/ListSearchField';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import type { ListedChat } from '../../domain/chat';
import type { ChatList } from '../../domain/chat_lists/ChatList';

interface Props {
  chatList: ChatList;
  /** The list loads when it is first shown, and stays up to date while it is shown. */
  isShown: boolean;
  hasSearch?: boolean;
  renderChat: (listedChat: ListedChat) => ReactElement;
  /** The height of most rows. */
  rowHeight: number;
  /** Shown if the user has no chats. A search without results has its own text. */
  empty: ReactElement;
}

/** One of the three lists of the chat tab. */
export function ChatSectionList(props: Props) {
  const { chatList, isShown, hasSearch = false, renderChat, rowHeight, empty } = props;
  const { list, status } = useStore(chatList.chats);
  const { chatSearch, nothingToShow } = useStrings();
  const [searchText, setSearchText] = useState('');
  const listRef = useRef<FlashListRef<ListedChat>>(null);
  useEffect(() => (isShown ? chatList.keepUpdated() : undefined), [chatList, isShown]);

  const isEmpty = searchText === '' && list.items.length === 0 && !list.pageInfo.hasNextPage;
  const loadMore = () => chatList.loadNextPage();
  const search = (text: string) => {
    setSearchText(text);
    chatList.search(text);
    listRef.current?.scrollToOffset({ offset: 0, animated: false });
  };
  return (
    <View style={styles.section}>
      <OmbrelRefreshable onRefresh={() => chatList.reload()} hasButtonInBar={hasSearch}>
        {hasSearch && (
          <View style={styles.search}>
            <View style={styles.field}>
              <OmbrelSearchField hint={chatSearch} value={searchText} onChanged={search} />
            </View>
            <RefreshButton />
            <SearchAnnouncement list={chatList.searchedList} />
          </View>
        )}
        {status === 'failed' && list.items.length === 0 ? (
          <RefreshableScrollView>
            <NotLoadedNotice onRetry={() => void loadMore()} />
          </RefreshableScrollView>
        ) : isEmpty ? (
          <RefreshableScrollView>{empty}</RefreshableScrollView>
        ) : (
          <OmbrelPagedListView
            list={list}
            listRef={listRef}
            keyOf={({ id }) => id}
            renderItem={(chat) => <DeferredRender height={rowHeight}>{renderChat(chat)}</DeferredRender>}
            onLoadMore={loadMore}
            drawDistance={250}
            empty={<CenteredMessage text={nothingToShow} />}
            contentContainerStyle={styles.list}
          />
        )}
      </OmbrelRefreshable>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { flex: 1 },
  search: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, paddingVertical: 8 },
  field: { flex: 1 },
  // Keeps the last row clear of the button in the corner.
  list: { paddingBottom: 88 },
});
