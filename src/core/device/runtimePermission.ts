import { OperationFailure } from '../failure';
import { logError } from '../logging/logger';
import { failed, success, type Result } from '../result';

export type RuntimePermission =
  | 'camera'
  | 'microphone'
  /** Looking through the pictures and videos there. */
  | 'gallery'
  /** Only adding some, which people allow more easily. */
  | 'savingToGallery'
  | 'files'
  | 'contacts'
  | 'notifications';

/** "denied" can still be asked for, and is so at first; "permanentlyDenied" is changed in the settings only. */
export type RuntimePermissionStatus =
  | 'granted'
  | 'limited'
  | 'denied'
  | 'permanentlyDenied'
  | 'restricted'
  | 'unknown';

/** Whether it allows something at all: people can choose some of their pictures or contacts. */
export const isAllowed = (status: RuntimePermissionStatus) => status === 'granted' || status === 'limited';

export type PermissionAnswer = Promise<Result<OperationFailure, RuntimePermissionStatus>>;

/** How the device answers for one permission. */
export type PermissionSource = Record<'get' | 'request', () => Promise<RuntimePermissionStatus>>;

export const statusFrom = ({ get }: PermissionSource) => answer('GetRuntimePermissionStatusFailure', get);

/** Whoever has allowed it isn't asked again: Android would let them choose their pictures anew each time. */
export const requestFrom = ({ get, request }: PermissionSource) =>
  answer('RequestRuntimePermissionFailure', async () => {
    const now = await get();
    return isAllowed(now) ? now : request();
  });

async function answer(name: string, ask: () => Promise<RuntimePermissionStatus>): PermissionAnswer {
  try {
    return success(await ask());
  } catch (error) {
    logError(error, 'a permission');
    return failed(new OperationFailure(name, 'unknown', error));
  }
}
