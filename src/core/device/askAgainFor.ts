import { successOrNull } from '../result';
import { getRuntimePermissionStatus, openAppSettings, requestRuntimePermission } from './permissions';
import type { PermissionAnswer, RuntimePermission } from './runtimePermission';

/** For a button: asks for it, or leads to the settings once the system asks no more. They may have changed meanwhile. */
export async function askAgainFor(permission: RuntimePermission): PermissionAnswer {
  const status = successOrNull(await getRuntimePermissionStatus(permission));
  if (status !== 'permanentlyDenied') return requestRuntimePermission(permission);
  await openAppSettings([permission]);
  return getRuntimePermissionStatus(permission);
}
