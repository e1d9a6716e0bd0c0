import { successOrNull } from '../result';
import { getRuntimePermissionStatus, openAppSettings, requestRuntimePermission } from './permissions';
import type { PermissionResult, RuntimePermission } from './runtimePermission';

/** For buttons: requests a permission, or opens the settings if the system no longer asks. Returns the new status. */
export async function requestPermissionOrOpenSettings(permission: RuntimePermission): PermissionResult {
  const status = successOrNull(await getRuntimePermissionStatus(permission));
  if (status !== 'permanentlyDenied') return requestRuntimePermission(permission);
  await openAppSettings([permission]);
  return getRuntimePermissionStatus(permission);
}
