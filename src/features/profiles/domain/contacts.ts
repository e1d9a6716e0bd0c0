import { readDeviceContactsIfGranted } from '../../../core/device/contacts';
import type { Id } from '../../../core/paging';
import { success } from '../../../core/result';
import { getUserContacts, notifyContact, uploadContacts } from '../data/contactsRepository';

/** Sends the device's contacts in place of those sent before. None can also mean that they couldn't be read. */
export async function sendDeviceContacts() {
  const contacts = await readDeviceContactsIfGranted();
  return contacts.length > 0 ? uploadContacts(contacts) : success(undefined);
}

/** Those that were sent, by a part of their name. */
export const loadContacts = (search: string) => getUserContacts(search);

export const tellContactOfPost = (contactId: Id, postId: Id) =>
  notifyContact(contactId, postId, 'SHARE_POST');
