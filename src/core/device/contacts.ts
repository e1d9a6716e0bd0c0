import { Contact, ContactField, ContactsSortOrder } from 'expo-contacts';
import { logError } from '../logging/logger';
import { successOrNull } from '../result';
import { getRuntimePermissionStatus } from './permissions';
import { isAllowed } from './runtimePermission';

export interface ContactPhone {
  readonly label: string;
  readonly number: string;
}

/** A contact in the address book, with only the fields that the app uses. */
export interface DeviceContact {
  readonly fullName: string;
  readonly familyName: string;
  /** The local address of the photo; empty if there is none. */
  readonly photo: string;
  readonly hasJobTitle: boolean;
  readonly phones: readonly ContactPhone[];
}

const fields = [
  ContactField.FULL_NAME,
  ContactField.FAMILY_NAME,
  ContactField.THUMBNAIL,
  ContactField.JOB_TITLE,
  ContactField.PHONES,
] as const;

/** Sorted by first name. Empty without permission, so request that first. */
export async function readDeviceContactsIfGranted(): Promise<readonly DeviceContact[]> {
  const status = successOrNull(await getRuntimePermissionStatus('contacts')) ?? 'unknown';
  if (!isAllowed(status)) return [];
  try {
    const contacts = await Contact.getAllDetails(fields, { sortOrder: ContactsSortOrder.GivenName });
    return contacts.map(({ fullName, familyName, thumbnail, jobTitle, phones }) => ({
      fullName: fullName ?? '',
      familyName: familyName ?? '',
      photo: thumbnail ?? '',
      hasJobTitle: Boolean(jobTitle),
      phones: (phones ?? []).map(({ label = '', number = '' }) => ({ label, number })),
    }));
  } catch (error) {
    logError(error, 'reading the contacts');
    return [];
  }
}
