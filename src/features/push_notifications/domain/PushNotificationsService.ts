import { untilOnline } from '../../../core/connectivity/backOnline';
import { pushMessaging } from '../../../core/device/pushMessaging';
import { logDebug, logError } from '../../../core/logging/logger';
import { SerialTaskQueue } from '../../../core/SerialTaskQueue';
import { UserStore } from '../../../core/session/UserStore';
import { sharedStorage } from '../../../core/storage/deviceStorage';
import { locate } from '../../../dependency_injection/locator';
import { saveDeviceToken } from '../data/deviceTokenRepository';
import { clearAppBadge } from './appBadge';

const leftBehind = 'pushTokenToDelete';

/** Over sessions too: a token that is read before the old one is deleted would die with it. */
const turns = new SerialTaskQueue();

/** Lets pushes for the signed-in person reach this phone, until their session ends. */
export class PushNotificationsService {
  readonly #stopFollowing = pushMessaging.followTokens((token) => void sendToken(token));

  /** A token that isn't there yet comes by itself later. */
  readonly updateDeviceToken = async () => {
    try {
      // It is sent outside of its turn: no answer comes once the session is over, and the next person waits.
      await sendToken(await turns.runSerially(readToken));
    } catch (error) {
      logError(error, 'reading the push token');
    }
  };

  close() {
    this.#stopFollowing();
    noteLeftToken();
    void turns.runSerially(deleteToken);
    void clearAppBadge();
  }
}

/** Deletes the token of somebody who has signed out, if that couldn't be done then: as soon as there is a network. */
export async function forgetDevice() {
  await untilOnline();
  await turns.runSerially(deleteLeftToken);
}

/** Before it is tried: without a network it stays, and the phone would go on showing this person's messages. */
function noteLeftToken() {
  try {
    sharedStorage.setItem(leftBehind, 'true');
  } catch (error) {
    // Such as a disk that is full. Nobody has to stay signed in for that.
    logError(error, 'noting the push token to delete');
  }
}

async function readToken() {
  await deleteLeftToken();
  return pushMessaging.readToken();
}

async function deleteLeftToken() {
  if (sharedStorage.getItem(leftBehind) === 'true') await deleteToken();
}

async function deleteToken() {
  try {
    await pushMessaging.deleteToken();
    sharedStorage.removeItem(leftBehind);
  } catch (error) {
    logError(error, 'deleting the push token');
  }
}

async function sendToken(token: string) {
  if (!token || !locate(UserStore).isSignedIn) return;
  logDebug('sending the push token of this device');
  await saveDeviceToken(token);
}
