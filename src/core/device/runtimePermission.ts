import { OperationFailure } from '../failure';
import { logError } from '../logging/logger';
import { failed, success, type Result } from '../result';

export type RuntimePermission =
  | 'camera'
  | 'microphone'
  /** Reading pictures and videos. */
  | 'gallery'
  /** Only adding pictures and videos, which users are more willing to allow. */
  | 'savingToGallery'
  | 'files'
  | 'contacts'
  | 'notifications';

/** "denied" is also the initial status: the app can still ask. "permanentlyDenied" changes only in the settings. */
export type RuntimePermissionStatus =
  | 'granted'
  | 'limited'
  | 'denied'
  | 'permanentlyDenied'
  | 'restricted'
  | 'unknown';

/** Whether there is any access: with "limited", the user has chosen some of their pictures or contacts. */
export const isAllowed = (status: RuntimePermissionStatus) => status === 'granted' || status === 'limited';

export type PermissionResult = Promise<Result<OperationFailure, RuntimePermissionStatus>>;

/** Reads and requests one permission. */
export type PermissionSource = Record<'get' | 'request', () => Promise<RuntimePermissionStatus>>;

export const readPermission = ({ get }: PermissionSource) =>
  runPermissionCall('GetRuntimePermissionStatusFailure', get);

/** Does not ask again if there is any access: Android would make the user choose their pictures each time. */
export const requestPermission = ({ get, request }: PermissionSource) =>
  runPermissionCall('RequestRuntimePermissionFailure', async () => {
    const status = await get();
    return isAllowed(status) ? status : request();
  });

async function runPermissionCall(
  name: string,
  call: () => Promise<RuntimePermissionStatus>,
): PermissionResult {
  try {
    return success(await call());
  } catch (error) {
    logError(error, 'reading or requesting a permission');
    return failed(new OperationFailure(name, 'unknown', error));
  }
}
