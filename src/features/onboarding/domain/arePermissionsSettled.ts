import { getRuntimePermissionStatus } from '../../../core/device/permissions';
import { successOrNull } from '../../../core/result';

/** Returns true if the permissions page has nothing left to ask for. */
export async function arePermissionsSettled(): Promise<boolean> {
  const [notifications, contacts] = await Promise.all([
    getRuntimePermissionStatus('notifications').then(successOrNull),
    getRuntimePermissionStatus('contacts').then(successOrNull),
  ]);
  const areNotificationsSettled =
    notifications !== null && notifications !== 'unknown' && notifications !== 'denied';
  return areNotificationsSettled && contacts !== null && contacts !== 'unknown';
}
