import { Camera } from 'expo-camera';
import * as contacts from 'expo-contacts';
import * as gallery from 'expo-media-library';
// Importing the whole package would register for push notifications.
import * as notifications from 'expo-notifications/build/NotificationPermissions';
import { Linking, Platform } from 'react-native';
import { logError } from '../logging/logger';
import { successOrNull } from '../result';
import { waitUntilBackInForeground } from './appLifecycle';
import {
  requestPermission,
  readPermission,
  type PermissionSource,
  type RuntimePermission,
  type RuntimePermissionStatus,
} from './runtimePermission';

/** Never asks the user. */
export const getRuntimePermissionStatus = (permission: RuntimePermission) =>
  readPermission(sources[permission]);

/** Asks the user, unless they have already given the permission. */
export const requestRuntimePermission = (permission: RuntimePermission) =>
  requestPermission(sources[permission]);

/** Opens the app's settings on the phone. Resolves when the user is back in the app. */
export async function openAppSettings(permissions: readonly RuntimePermission[]) {
  // In the settings, iPhones list only permissions that the app has requested before.
  if (Platform.OS === 'ios' && (await requestIfNeverRequested(permissions))) return;
  const returnToApp = waitUntilBackInForeground();
  try {
    await Linking.openSettings();
    await returnToApp;
  } catch (error) {
    logError(error, 'opening the settings');
  }
}

/** Requests the permissions and returns true if none of them was requested before. */
async function requestIfNeverRequested(permissions: readonly RuntimePermission[]) {
  const statuses = await Promise.all(permissions.map(getRuntimePermissionStatus));
  if (!statuses.every((status) => successOrNull(status) === 'denied')) return false;
  for (const permission of permissions) await requestRuntimePermission(permission);
  return true;
}

type SystemResponse = Pick<
  gallery.PermissionResponse,
  'granted' | 'canAskAgain' | 'status' | 'accessPrivileges'
>;

function statusOf({
  granted,
  canAskAgain,
  status,
  accessPrivileges,
}: SystemResponse): RuntimePermissionStatus {
  if (accessPrivileges === 'limited') return 'limited';
  if (granted) return 'granted';
  return status === gallery.PermissionStatus.DENIED && !canAskAgain ? 'permanentlyDenied' : 'denied';
}

const createSource = (
  get: () => Promise<SystemResponse>,
  request: () => Promise<SystemResponse>,
): PermissionSource => ({
  get: async () => statusOf(await get()),
  request: async () => statusOf(await request()),
});

const getGranted = async () => 'granted' as const;
const alwaysGranted: PermissionSource = { get: getGranted, request: getGranted };

const sources: Record<RuntimePermission, PermissionSource> = {
  camera: createSource(Camera.getCameraPermissionsAsync, Camera.requestCameraPermissionsAsync),
  microphone: createSource(Camera.getMicrophonePermissionsAsync, Camera.requestMicrophonePermissionsAsync),
  gallery: createSource(
    () => gallery.getPermissionsAsync(false, ['photo', 'video']),
    () => gallery.requestPermissionsAsync(false, ['photo', 'video']),
  ),
  savingToGallery:
    // Since Android 11, no permission is needed.
    Platform.OS === 'android' && Platform.Version >= 30
      ? alwaysGranted
      : createSource(
          () => gallery.getPermissionsAsync(true),
          () => gallery.requestPermissionsAsync(true),
        ),
  // The user chooses files in the system's own picker.
  files: alwaysGranted,
  contacts: createSource(contacts.getPermissionsAsync, contacts.requestPermissionsAsync),
  notifications: createSource(notifications.getPermissionsAsync, notifications.requestPermissionsAsync),
};
