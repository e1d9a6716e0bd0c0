import { getApps } from '@react-native-firebase/app';
import {
  deleteToken,
  getInitialNotification,
  getMessaging,
  getToken,
  onNotificationOpenedApp,
  onTokenRefresh,
  type RemoteMessage,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import { AndroidImportance } from 'expo-notifications/build/NotificationChannelManager.types';
import { setNotificationChannelAsync } from 'expo-notifications/build/setNotificationChannelAsync';
import { Platform } from 'react-native';
import type { JsonObject } from '../json';
import { logError } from '../logging/logger';
import { sharedStorage } from '../storage/deviceStorage';
import { appIsInFront } from './appLifecycle';

export interface PushMessaging {
  /** Under which pushes reach this device; empty where there are none, or not yet. */
  readToken(): Promise<string>;
  deleteToken(): Promise<void>;
  /** Tells each new token; answers how to stop. */
  followTokens(tell: (token: string) => void): () => void;
  /** Tells once of each push that was tapped, also of the one that started the app; answers how to stop. */
  followOpened(tell: (data: JsonObject) => void): () => void;
  /** What to do when a push comes while the app isn't in front. A phone may start the code for it alone, without a view. */
  handleInBackground(handle: () => Promise<void>): void;
  /** Android shows people the name among the app's settings. */
  nameChannel(name: string): void;
}

/** As firebase.json names it. */
const channelId = 'news';
const lastOpenedKey = 'lastOpenedPush';

const ready = () => getApps().length > 0;

export const pushMessaging: PushMessaging = {
  readToken: async () => (ready() ? getToken(getMessaging()) : ''),

  async deleteToken() {
    if (ready()) await deleteToken(getMessaging());
  },

  followTokens: (tell) => (ready() ? onTokenRefresh(getMessaging(), tell) : () => {}),

  followOpened(tell) {
    if (!ready()) return () => {};
    const open = (message: RemoteMessage | null) => {
      if (message && isNew(message)) tell(message.data ?? {});
    };
    // Where Android had closed the view but not the code, only this question brings the tap.
    const askForFirst = () => {
      getInitialNotification(getMessaging())
        .then(open)
        .catch((error: unknown) => logError(error, 'reading the push that started the app'));
    };
    askForFirst();
    const stopOpened = onNotificationOpenedApp(getMessaging(), open);
    const stopReturns = appIsInFront.subscribe((isInFront) => isInFront && askForFirst());
    return () => {
      stopOpened();
      stopReturns();
    };
  },

  handleInBackground(handle) {
    if (ready()) setBackgroundMessageHandler(getMessaging(), handle);
  },

  nameChannel(name) {
    if (Platform.OS !== 'android') return;
    setNotificationChannelAsync(channelId, { name, importance: AndroidImportance.HIGH }).catch(
      (error: unknown) => logError(error, 'naming the channel of notifications'),
    );
  },
};

/** One tap can arrive two or three times, and again when Android restores an app that it had ended. */
function isNew({ messageId }: RemoteMessage): boolean {
  if (!messageId) return true;
  if (sharedStorage.getItem(lastOpenedKey) === messageId) return false;
  try {
    sharedStorage.setItem(lastOpenedKey, messageId);
  } catch (error) {
    logError(error, 'noting which notification was opened');
  }
  return true;
}
