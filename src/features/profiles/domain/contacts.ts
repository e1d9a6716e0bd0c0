import { readDeviceContactsIfGranted } from '../../../core/device/contacts';
import { mapItems, type Id } from '../../../core/paging';
import { mapSuccess, success, type Result } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import { getUserContacts, notifyContact, uploadContacts } from '../data/contactsRepository';

/** Photos from the address book, by phone number. They stay on the phone. */
class ContactPhotos extends Map<string, string> {}

/** Uploads the device's contacts, replacing earlier ones. Skips an empty list: reading it may have failed. */
export async function sendDeviceContacts() {
  const photos = locate(ContactPhotos);
  const contacts = await readDeviceContactsIfGranted();
  photos.clear();
  for (const { photo, phones } of contacts)
    if (photo) for (const { number } of phones) photos.set(number, photo);
  return contacts.length > 0 ? uploadContacts(contacts) : success(undefined);
}

/** Finds uploaded contacts by part of their name. */
export const loadContacts = (search: string) =>
  mapSuccess(getUserContacts(search), (contacts) =>
    mapItems(contacts, (contact) => ({ ...contact, photo: locate(ContactPhotos).get(contact.phone.number) })),
  );

/** Notifies a contact. Retries need the same request id. */
type NotifyContact = (contactId: Id, requestId: Id) => Promise<Result<unknown, void>>;

export const notifyContactOfPost =
  (postId: Id): NotifyContact =>
  (contactId, requestId) =>
    notifyContact(contactId, postId, 'SHARE_POST', requestId);

export const inviteContactToCircle =
  (circleId: Id): NotifyContact =>
  (contactId, requestId) =>
    notifyContact(contactId, circleId, 'INVITE_CIRCLE', requestId);
