import { readDeviceContactsIfGranted } from '../../../core/device/contacts';
import { mapItems, type Id } from '../../../core/paging';
import { mapSuccess, success, type Result } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import { getUserContacts, notifyContact, uploadContacts } from '../data/contactsRepository';

/** What the address book shows of people, by their numbers. It stays on the phone. */
class ContactPhotos extends Map<string, string> {}

/** Sends the device's contacts in place of those sent before. None can also mean that they couldn't be read. */
export async function sendDeviceContacts() {
  const photos = locate(ContactPhotos);
  const contacts = await readDeviceContactsIfGranted();
  photos.clear();
  for (const { photo, phones } of contacts)
    if (photo) for (const { number } of phones) photos.set(number, photo);
  return contacts.length > 0 ? uploadContacts(contacts) : success(undefined);
}

/** Those that were sent, by a part of their name. */
export const loadContacts = (search: string) =>
  mapSuccess(getUserContacts(search), (found) =>
    mapItems(found, (contact) => ({ ...contact, photo: locate(ContactPhotos).get(contact.phone.number) })),
  );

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
