import type { ReactElement } from 'react';
import { View } from 'react-native';
import { OmbrelPagedListView } from '../lists/OmbrelPagedListView';
import type { PagedItems } from '../lists/useLoadMore';
import { ContactInviteRow, type ContactInvite } from './ContactInviteRow';

type Props = {
  contacts: PagedItems<ContactInvite>;
  onInvite: (contact: ContactInvite) => void;
  onLoadMore: () => Promise<unknown>;
  header?: ReactElement;
  empty?: ReactElement;
  buttonLabel?: (isInvited: boolean) => string | undefined;
};

export function ContactInviteList({ contacts, onInvite, onLoadMore, header, empty, buttonLabel }: Props) {
  return (
    <OmbrelPagedListView
      list={contacts}
      keyOf={({ id }) => id}
      onLoadMore={onLoadMore}
      header={header}
      empty={empty}
      separator={<View style={{ height: 15 }} />}
      renderItem={(contact) => (
        <ContactInviteRow
          contact={contact}
          buttonLabel={buttonLabel?.(contact.isInvited)}
          onInvite={() => onInvite(contact)}
        />
      )}
    />
  );
}
