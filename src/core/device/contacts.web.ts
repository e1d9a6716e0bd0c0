import { readList, readText, type JsonObject } from '../json';
import { logError } from '../logging/logger';
import { successOrNull } from '../result';
import type { DeviceContact, readDeviceContactsIfGranted as OnPhones } from './contacts';
import { getRuntimePermissionStatus } from './permissions';
import { readSamples } from './readSamples';

/** Browsers have no address book. With the local back end, there are sample contacts. */
export const readDeviceContactsIfGranted: typeof OnPhones = async () => {
  const status = successOrNull(await getRuntimePermissionStatus('contacts'));
  if (status !== 'granted') return [];
  try {
    return (await readSamples('contacts')).map(parseSample);
  } catch (error) {
    logError(error, 'reading the contacts');
    return [];
  }
};

function parseSample(json: JsonObject): DeviceContact {
  const fullName = readText(json, 'fullName');
  return {
    fullName,
    familyName: fullName.split(' ').slice(1).join(' '),
    photo: '',
    hasJobTitle: false,
    phones: readList(json, 'phones').map((number) => ({ label: 'mobile', number: String(number) })),
  };
}
