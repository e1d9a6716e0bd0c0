import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { ContactAccessPrompt } from 'ombrel_ui_components/src/notices/ContactAccessPrompt';
import { ContactInviteList } from 'ombrel_ui_components/src/people/ContactInviteList';
import { SheetBody } from 'ombrel_ui_components/src/sheets/SheetBody';
import { isAllowed } from '../../../../core/device/runtimePermission';
import { ListSearchField } from '../../../../core/lists/ListSearchField';
import { mapItems } from '../../../../core/paging';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { toContactInvite, type ContactInvites } from './ContactInvites';

interface Props {
  contacts: ContactInvites;
  /** The label of the contacts' buttons. "Send" by default. */
  actionLabel?: string;
  /** Shown above the contacts. Scrolls with them, because a phone in landscape has no room for both. */
  children: ReactNode;
}

/** The user's contacts with a button for each, or a request for access to them. */
export function ContactsToInvite({ contacts, actionLabel, children }: Props) {
  const { access, invitedIds } = useStore(contacts.state);
  const { list } = useStore(contacts.list.state);
  const { searchFriendsAndContactsHint, nothingToShow } = useStrings();
  if (!isAllowed(access))
    return (
      <SheetBody gap={16}>
        {children}
        {access !== 'unknown' && (
          <ContactAccessPrompt
            onTap={() => void contacts.requestAccess()}
            showHint={access === 'permanentlyDenied'}
          />
        )}
      </SheetBody>
    );
  return (
    <View style={styles.list}>
      <ContactInviteList
        contacts={mapItems(list, (contact) => toContactInvite(contact, invitedIds))}
        onInvite={(contact) => void contacts.invite(contact)}
        onLoadMore={contacts.list.loadNextPage}
        buttonLabel={(isInvited) => (isInvited ? undefined : actionLabel)}
        empty={<CenteredMessage text={nothingToShow} />}
        header={
          <View style={styles.head}>
            {children}
            <ListSearchField list={contacts.list} hint={searchFriendsAndContactsHint} />
          </View>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  head: { gap: 16, paddingTop: 4, paddingBottom: 16 },
});
