import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { DeferredRender } from 'ombrel_ui_components/src/layout/DeferredRender';
import { OmbrelLoadMoreOnScroll } from 'ombrel_ui_components/src/lists/OmbrelLoadMoreOnScroll';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { ContactAccessPrompt } from 'ombrel_ui_components/src/notices/ContactAccessPrompt';
import { ContactInviteRow } from 'ombrel_ui_components/src/people/ContactInviteRow';
import { isAllowed } from '../../../../core/device/runtimePermission';
import { SearchableRows } from '../../../../core/lists/SearchableRows';
import type { Id } from '../../../../core/paging';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { ShareToChatRow } from '../../../chat/ui/shared/ShareToChatRow';
import { toContactInvite } from '../../../profiles/ui/shared/ContactInvites';
import type { PostShareSheetPresenter } from './PostShareSheetPresenter';

interface Props {
  presenter: PostShareSheetPresenter;
  isSearching: boolean;
  sentTo: readonly Id[];
}

/** The possible recipients of a post: the user's chats, followed by the contacts from their address book. */
export function PostRecipients({ presenter, isSearching, sentTo }: Props) {
  const { list: chats } = useStore(presenter.chats.state);
  const { list: contacts } = useStore(presenter.contacts.list.state);
  const { access, invitedIds } = useStore(presenter.contacts.state);
  const { nothingToShow } = useStrings();
  const { height } = useWindowDimensions();
  // The address book loads all at once and may be long, so its contacts are shown page by page.
  const [maxContacts, setMaxContacts] = useState(pageSize);

  const hasMoreChats = chats.pageInfo.hasNextPage;
  const showsContacts = !hasMoreChats && isAllowed(access);
  const asksForAccess = !hasMoreChats && !isAllowed(access) && access !== 'unknown';
  const people = showsContacts ? contacts.items.slice(0, maxContacts) : [];
  const hasMorePeople =
    showsContacts && (contacts.pageInfo.hasNextPage || people.length < contacts.items.length);
  const items = [...chats.items, ...people];
  const isEmpty = items.length === 0 && !hasMoreChats && !hasMorePeople;

  const loadMore = async () => {
    if (hasMoreChats) await presenter.chats.loadNextPage();
    else if (contacts.pageInfo.hasNextPage) await presenter.contacts.list.loadNextPage();
    else setMaxContacts(maxContacts + pageSize);
  };
  const thirdOfWindow = height / 3;
  return (
    <View style={{ maxHeight: thirdOfWindow, minHeight: isSearching || isEmpty ? thirdOfWindow : 0 }}>
      <OmbrelLoadMoreOnScroll
        list={{
          items,
          pageInfo: {
            hasNextPage: hasMoreChats || hasMorePeople,
            needsRetry: (hasMoreChats ? chats : contacts).pageInfo.needsRetry,
          },
        }}
        onLoadMore={loadMore}
        contentStyle={styles.rows}
      >
        {chats.items.length > 0 && (
          <SearchableRows list={presenter.chats} style={styles.group}>
            {chats.items.map((id, i) => (
              <DeferredRender key={id} height={48} immediately={i < initialRowCount}>
                <ShareToChatRow
                  chatId={id}
                  isSent={sentTo.includes(id)}
                  onSend={() => void presenter.sendPostToChat(id)}
                />
              </DeferredRender>
            ))}
          </SearchableRows>
        )}
        {people.length > 0 && (
          <SearchableRows list={presenter.contacts.list} style={styles.group}>
            {people.map((contact) => (
              <ContactInviteRow
                key={contact.id}
                contact={toContactInvite(contact, invitedIds)}
                onInvite={() => void presenter.contacts.invite(contact)}
              />
            ))}
          </SearchableRows>
        )}
        {isEmpty && (isSearching || !asksForAccess) && <CenteredMessage text={nothingToShow} />}
        {asksForAccess && (
          <ContactAccessPrompt
            onTap={() => void presenter.contacts.requestAccess()}
            showHint={access === 'permanentlyDenied'}
          />
        )}
      </OmbrelLoadMoreOnScroll>
    </View>
  );
}

/** The number of rows that are visible without scrolling. */
const initialRowCount = 5;
const pageSize = 20;

const styles = StyleSheet.create({
  rows: { gap: 8, paddingHorizontal: 24, paddingVertical: 16 },
  group: { gap: 8 },
});
