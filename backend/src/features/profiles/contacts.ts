/*
 * Keeps an address book per person and answers searches and notification requests against it.
 * Uploading replaces the whole book, but entries that come back unchanged keep their ids, so a
 * client can go on using them. All methods read the book under the viewer's own id, which is what
 * keeps other people's contacts out of reach.
 */
import { randomUUID } from 'node:crypto';
import { declareState } from '../../data/declareState.ts';
import { getReadablePost } from '../../data/posts.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import { requireFound, Refusal } from '../../refusal.ts';

interface Phone {
  label: string;
  number: string;
}

interface Contact {
  id: string;
  name: string;
  phone: Phone;
}

/** Uploaded address books by owner. Only the owner can see them. */
const addressBooks = declareState(() => new Map<string, Contact[]>());

export const contacts: Resolvers = {
  queries: {
    getUserContacts({ searchQuery }: { searchQuery?: string | null }, { data, viewer }) {
      // Lowercased like the names below, so ' THE' finds 'Theo'.
      const searchText = (searchQuery ?? '').trim().toLowerCase();
      const all = addressBooks(data).get(viewer.id) ?? [];
      return { contacts: all.filter(({ name }) => name.toLowerCase().includes(searchText)) };
    },
  },

  mutations: {
    addUserContacts(
      { userContactsInput }: { userContactsInput: { fullName: string; phoneNumber: Phone[] }[] },
      { data, viewer },
    ) {
      // Must be read before the new book is set, since idOf takes the old ids from here.
      const previousContacts = addressBooks(data).get(viewer.id) ?? [];
      // Contacts without a phone number can't be notified.
      const newContacts = userContactsInput.flatMap(({ fullName, phoneNumber: [phone] }) =>
        phone ? { name: fullName || phone.number, phone } : [],
      );
      // Only name and phone number count; a changed label keeps the id, a changed number gets a
      // new one.
      const idOf = ({ name, phone }: Omit<Contact, 'id'>) =>
        previousContacts.find((each) => each.name === name && each.phone.number === phone.number)?.id ??
        randomUUID();
      addressBooks(data).set(
        viewer.id,
        newContacts.map((contact) => ({ id: idOf(contact), ...contact })),
      );
      return done;
    },

    /** Only checks the request, since this back end sends no text messages. */
    notifyContact(
      request: { contactID: string; entityID?: string | null; notifyType: 'INVITE_CIRCLE' | 'SHARE_POST' },
      { data, viewer },
    ) {
      const ownContacts = addressBooks(data).get(viewer.id) ?? [];
      // Checked first, so someone else's contact id fails with NotFound whatever the entity is.
      requireFound(
        ownContacts.find(({ id }) => id === request.contactID),
        'contact',
      );
      const entityId = request.entityID ?? '';
      // Called for its refusal alone; the post it returns isn't used.
      if (request.notifyType === 'SHARE_POST') getReadablePost(data, data.posts.get(entityId), viewer.id);
      else if (!requireFound(data.circles.get(entityId), 'circle').members.has(viewer.id))
        throw new Refusal('PermissionDenied', 'not a member');
      return done;
    },
  },
};
