import { successOrNull } from '../result';
import type { readDeviceContactsIfGranted as OnPhones } from './contacts';
import { getRuntimePermissionStatus } from './permissions';

/** Browsers have no address book. Some of these sample contacts are also members of the sample circles. */
const samples = `
Amara Eze | +234 700 000 0108
Ben Osei | +1 202 555 0102 | +1 202 555 0182
Bruno Keller | +41 44 668 18 41
Cleo Marchetti | +1 202 555 0103
Grandma | +1 202 555 0171
Ines Duarte | +351 21 000 0142
Plumber | +1 202 555 0164
Theo Lindqvist | +46 8 5550 0119
`
  .trim()
  .split('\n')
  .map((line) => line.split(' | '));

export const readDeviceContactsIfGranted: typeof OnPhones = async () => {
  const status = successOrNull(await getRuntimePermissionStatus('contacts'));
  if (status !== 'granted') return [];
  return samples.map(([fullName = '', ...numbers]) => ({
    fullName,
    familyName: fullName.split(' ').slice(1).join(' '),
    photo: '',
    hasJobTitle: false,
    phones: numbers.map((number) => ({ label: 'mobile', number })),
  }));
};
