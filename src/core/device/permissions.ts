import { Camera } from 'expo-camera';
import * as contacts from 'expo-contacts';
import * as gallery from 'expo-media-library';
// Importing the whole package would register for push notifications.
import * as notifications from 'expo-notifications/build/NotificationPermissions';
import { Linking, Platform } from 'react-native';
import { logError } from '../logging/logger';
import { successOrNull } from '../result';
import { untilBackInForeground } from './appLifecycle';
import {
  requestFrom,
  statusFrom,
  type PermissionSource,
  type RuntimePermission,
  type RuntimePermissionStatus,
} from './runtimePermission';

/** Never asks the user. */
export const getRuntimePermissionStatus = (permission: RuntimePermission) => statusFrom(sources[permission]);

/** Asks the user, unless they have already given the permission. */
export const requestRuntimePermission = (permission: RuntimePermission) => requestFrom(sources[permission]);

/** Opens the app's settings on the phone. Resolves when the user is back in the app. */
export async function openAppSettings(wanted: readonly RuntimePermission[]) {
  // In the settings, iPhones list only permissions that the app has requested before.
  if (Platform.OS === 'ios' && (await askForTheFirstTime(wanted))) return;
  const isBack = untilBackInForeground();
  try {
    await Linking.openSettings();
    await isBack;
  } catch (error) {
    logError(error, 'opening the settings');
  }
}

/** Requests the permissions if none was requested before, and returns whether it did. */
async function askForTheFirstTime(wanted: readonly RuntimePermission[]) {
  const statuses = await Promise.all(wanted.map(getRuntimePermissionStatus));
  if (!statuses.every((status) => successOrNull(status) === 'denied')) return false;
  for (const permission of wanted) await requestRuntimePermission(permission);
  return true;
}

type SystemAnswer = Pick<
  gallery.PermissionResponse,
  'granted' | 'canAskAgain' | 'status' | 'accessPrivileges'
>;

function statusOf({ granted, canAskAgain, status, accessPrivileges }: SystemAnswer): RuntimePermissionStatus {
  if (accessPrivileges === 'limited') return 'limited';
  if (granted) return 'granted';
  return status === gallery.PermissionStatus.DENIED && !canAskAgain ? 'permanentlyDenied' : 'denied';
}

const source = (
  get: () => Promise<SystemAnswer>,
  request: () => Promise<SystemAnswer>,
): PermissionSource => ({
  get: async () => statusOf(await get()),
  request: async () => statusOf(await request()),
});

const free = async () => 'granted' as const;
const needsNothing: PermissionSource = { get: free, request: free };

const sources: Record<RuntimePermission, PermissionSource> = {
  camera: source(Camera.getCameraPermissionsAsync, Camera.requestCameraPermissionsAsync),
  microphone: source(Camera.getMicrophonePermissionsAsync, Camera.requestMicrophonePermissionsAsync),
  gallery: source(
    () => gallery.getPermissionsAsync(false, ['photo', 'video']),
    () => gallery.requestPermissionsAsync(false, ['photo', 'video']),
  ),
  savingToGallery:
    // Since Android 11, no permission is needed.
    Platform.OS === 'android' && Platform.Version >= 30
      ? needsNothing
      : source(
          () => gallery.getPermissionsAsync(true),
          () => gallery.requestPermissionsAsync(true),
        ),
  // The user chooses files in the system's own picker.
  files: needsNothing,
  contacts: source(contacts.getPermissionsAsync, contacts.requestPermissionsAsync),
  notifications: source(notifications.getPermissionsAsync, notifications.requestPermissionsAsync),
};
