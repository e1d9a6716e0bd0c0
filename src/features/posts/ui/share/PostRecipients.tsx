import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { MovingView } from 'ombrel_ui_components/src/motion/MovingView';
import { transition } from 'ombrel_ui_components/src/motion/transition';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { ContactAccessPrompt } from 'ombrel_ui_components/src/notices/ContactAccessPrompt';
import { ContactInviteRow, type ContactInvite } from 'ombrel_ui_components/src/people/ContactInviteRow';
import { isAllowed } from '../../../../core/device/runtimePermission';
import type { Id } from '../../../../core/paging';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { ShareToChatRow } from '../../../chat/ui/shared/ShareToChatRow';
import { asInvite } from './PostContacts';
import type { PostShareSheetPresenter } from './PostShareSheetPresenter';

type Row =
  | { readonly kind: 'chat'; readonly id: Id }
  | { readonly kind: 'contact'; readonly id: Id; readonly contact: ContactInvite }
  | { readonly kind: 'access'; readonly id: '' };

interface Props {
  presenter: PostShareSheetPresenter;
  isSearching: boolean;
  sentTo: readonly Id[];
}

/** Whom a post can be sent to: one's chats, and below them the people of one's address book. */
export function PostRecipients({ presenter, isSearching, sentTo }: Props) {
  const { list: chats } = useStore(presenter.chats.state);
  const { list: contacts } = useStore(presenter.contacts.list.state);
  const { access, toldIds } = useStore(presenter.contacts.state);
  const { nothingToShow } = useStrings();
  const { height } = useWindowDimensions();

  const hasMoreChats = chats.pageInfo.hasNextPage;
  const showsContacts = !hasMoreChats && isAllowed(access);
  const asksForAccess = !hasMoreChats && !isAllowed(access) && access !== 'unknown';
  const items: readonly Row[] = [
    ...chats.items.map((id) => ({ kind: 'chat', id }) as const),
    ...(showsContacts
      ? contacts.items.map(
          (contact) => ({ kind: 'contact', id: contact.id, contact: asInvite(contact, toldIds) }) as const,
        )
      : []),
    ...(asksForAccess ? [{ kind: 'access', id: '' } as const] : []),
  ];
  const rest = showsContacts ? contacts.pageInfo : chats.pageInfo;
  const largest = height / 3;
  const isShort = !isSearching && (items.length > 0 || rest.hasNextPage);
  const needed = 2 * margin + Math.max(1, items.length) * rowHeight;
  return (
    <MovingView style={[styles.view, { height: isShort ? Math.min(largest, needed) : largest }]}>
      <View style={{ height: largest }}>
        <OmbrelPagedListView
          list={{ items, pageInfo: rest }}
          keyOf={({ kind, id }) => `${kind} ${id}`}
          getItemType={({ kind }) => kind}
          onLoadMore={() => (hasMoreChats ? presenter.chats : presenter.contacts.list).loadNextPage()}
          drawDistance={100}
          contentContainerStyle={styles.rows}
          separator={<View style={styles.gap} />}
          empty={<CenteredMessage text={nothingToShow} />}
          renderItem={(row) => {
            if (row.kind === 'access')
              return (
                <ContactAccessPrompt
                  onTap={() => void presenter.contacts.allow()}
                  showHint={access === 'permanentlyDenied'}
                />
              );
            if (row.kind === 'contact')
              return (
                <ContactInviteRow
                  contact={row.contact}
                  onInvite={() => void presenter.contacts.tell(row.contact)}
                />
              );
            return (
              <ShareToChatRow
                chatId={row.id}
                isSent={sentTo.includes(row.id)}
                onSend={() => void presenter.sendPostToChat(row.id)}
              />
            );
          }}
        />
      </View>
    </MovingView>
  );
}

const margin = 16;
/** With the gap to the next one. */
const rowHeight = 56;

const styles = StyleSheet.create({
  view: { overflow: 'hidden', ...transition('height', 150) },
  rows: { paddingHorizontal: 24, paddingVertical: margin },
  gap: { height: 8 },
});
