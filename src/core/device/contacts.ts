import { Contact, ContactField, ContactsSortOrder } from 'expo-contacts';
import { logError } from '../logging/logger';
import { successOrNull } from '../result';
import { getRuntimePermissionStatus } from './permissions';
import { isAllowed } from './runtimePermission';

export interface ContactPhone {
  readonly label: string;
  readonly number: string;
}

/** Somebody in the address book, as much of them as the app has a use for. */
export interface DeviceContact {
  readonly fullName: string;
  readonly familyName: string;
  /** Its address on the phone; empty for those without one. */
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

/** By first name. None where the person hasn't allowed it: ask them before. */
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
