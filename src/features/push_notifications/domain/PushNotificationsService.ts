import { waitUntilOnline } from '../../../core/connectivity/backOnline';
import { pushMessaging } from '../../../core/device/pushMessaging';
import { logDebug, logError } from '../../../core/logging/logger';
import { SerialTaskQueue } from '../../../core/SerialTaskQueue';
import { UserStore } from '../../../core/session/UserStore';
import { sharedStorage } from '../../../core/storage/deviceStorage';
import { locate } from '../../../dependency_injection/locator';
import { saveDeviceToken } from '../data/deviceTokenRepository';
import { clearAppBadge } from './appBadge';

const deletionMarkKey = 'pushTokenToDelete';

/**
 * Shared by all sessions, so that a new session reads its token only after the old one is deleted. Otherwise the new
 * token would be deleted too.
 */
const tokenTasks = new SerialTaskQueue();

/** Registers this device for the signed-in user's push messages, until the session ends. */
export class PushNotificationsService {
  readonly #unsubscribe = pushMessaging.subscribeToTokens((token) => void sendToken(token));

  /** If there is no token yet, `subscribeToTokens` reports it later. */
  readonly updateDeviceToken = async () => {
    try {
      // Only the reading is queued, not the sending: a request of an ended session never settles, and would block the
      // queue for the next user.
      await sendToken(await tokenTasks.runSerially(readToken));
    } catch (error) {
      logError(error, 'reading the push token');
    }
  };

  close() {
    this.#unsubscribe();
    markTokenForDeletion();
    void tokenTasks.runSerially(deleteToken);
    void clearAppBadge();
  }
}

/** Deletes the push token of a signed-out user as soon as the device is online, if that failed at the sign-out. */
export async function deleteLeftoverToken() {
  await waitUntilOnline();
  await tokenTasks.runSerially(deleteMarkedToken);
}

/**
 * Marks the token for a later attempt, or the phone would keep showing this user's messages after an offline sign-out.
 */
function markTokenForDeletion() {
  try {
    sharedStorage.setItem(deletionMarkKey, 'true');
  } catch (error) {
    // For example, the storage is full. Sign out anyway.
    logError(error, 'storing that the push token must be deleted');
  }
}

async function readToken() {
  await deleteMarkedToken();
  return pushMessaging.readToken();
}

async function deleteMarkedToken() {
  if (sharedStorage.getItem(deletionMarkKey) === 'true') await deleteToken();
}

async function deleteToken() {
  try {
    await pushMessaging.deleteToken();
    sharedStorage.removeItem(deletionMarkKey);
  } catch (error) {
    logError(error, 'deleting the push token');
  }
}

async function sendToken(token: string) {
  if (!token || !locate(UserStore).isSignedIn) return;
  logDebug('sending the push token of this device');
  await saveDeviceToken(token);
}
