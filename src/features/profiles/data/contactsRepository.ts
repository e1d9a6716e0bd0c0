import type { DeviceContact } from '../../../core/device/contacts';
import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { runVoidMutation } from '../../../core/graphql/runVoidMutation';
import { readObject, readObjects, readText } from '../../../core/json';
import { listOf, type Id } from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import type { UserContact } from '../domain/userContact';

/** Uploads contacts without their photos, which stay on the phone. */
export const uploadContacts = (contacts: readonly DeviceContact[]) =>
  runVoidMutation(
    'UploadContactsFailure',
    `mutation addUserContacts($contacts: [UserContactsInput!]!) {
      addUserContacts(userContactsInput: $contacts) { success }
    }`,
    {
      contacts: contacts.map(({ phones, photo, ...contact }) => ({
        ...contact,
        hasAvatar: photo !== '',
        phoneNumber: phones,
      })),
    },
  );

/** Returns all matches at once; "" matches all contacts. */
export const getUserContacts = (searchQuery: string) =>
  mapFailure(
    runGraphQLQuery(
      `query getUserContacts($searchQuery: String) {
        getUserContacts(searchQuery: $searchQuery) { contacts { id name phone { label number } } }
      }`,
      (data) =>
        listOf(
          readObjects(readObject(data, 'getUserContacts'), 'contacts').map((contact): UserContact => {
            const phone = readObject(contact, 'phone');
            return {
              id: readText(contact, 'id'),
              name: readText(contact, 'name'),
              phone: { label: readText(phone, 'label'), number: readText(phone, 'number') },
            };
          }),
        ),
      { searchQuery },
    ),
    failureOf('GetUserContactFailure'),
  );

/** Sends a contact a text message about a circle or a post. */
export const notifyContact = (
  contactID: Id,
  entityID: Id,
  notifyType: 'INVITE_CIRCLE' | 'SHARE_POST',
  requestId: Id,
) =>
  runVoidMutation(
    'NotifyContactFailure',
    `mutation notifyContact($contactID: ID!, $entityID: ID, $notifyType: NotifyType!) {
      notifyContact(contactID: $contactID, entityID: $entityID, notifyType: $notifyType) { success }
    }`,
    { contactID, entityID, notifyType },
    { requestId },
  );
