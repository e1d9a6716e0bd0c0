import { readDeviceContactsIfGranted } from '../../../core/device/contacts';
import type { Id } from '../../../core/paging';
import { success, type Result } from '../../../core/result';
import { getUserContacts, notifyContact, uploadContacts } from '../data/contactsRepository';

/** Sends the device's contacts in place of those sent before. None can also mean that they couldn't be read. */
export async function sendDeviceContacts() {
  const contacts = await readDeviceContactsIfGranted();
  return contacts.length > 0 ? uploadContacts(contacts) : success(undefined);
}

/** Those that were sent, by a part of their name. */
export const loadContacts = (search: string) => getUserContacts(search);

/** How somebody in one's address book is told of something. Every try for one of them has the same request id. */
type TellContact = (contactId: Id, requestId: Id) => Promise<Result<unknown, void>>;

export const tellContactOfPost =
  (postId: Id): TellContact =>
  (contactId, requestId) =>
    notifyContact(contactId, postId, 'SHARE_POST', requestId);

export const inviteContactToCircle =
  (circleId: Id): TellContact =>
  (contactId, requestId) =>
    notifyContact(contactId, circleId, 'INVITE_CIRCLE', requestId);
