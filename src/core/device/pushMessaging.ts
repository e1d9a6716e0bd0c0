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
import { isAppInForeground } from './appLifecycle';

export interface PushMessaging {
  /** The push token of this device; empty if there is none (yet). */
  readToken(): Promise<string>;
  deleteToken(): Promise<void>;
  /** Calls `onToken` with each new push token. Returns an unsubscribe function. */
  subscribeToTokens(onToken: (token: string) => void): () => void;
  /**
   * Calls `onTap` once for each tapped push message, including the one that started the app. Returns an unsubscribe
   * function.
   */
  subscribeToTaps(onTap: (data: JsonObject) => void): () => void;
  /**
   * Sets the handler for push messages that arrive in the background. The phone may run it without rendering the app.
   */
  handleInBackground(handle: () => Promise<void>): void;
  /** Sets the name of the notification channel in the Android settings. */
  nameChannel(name: string): void;
}

/** The same as in firebase.json. */
const channelId = 'news';
const lastOpenedKey = 'lastOpenedPush';

const isFirebaseReady = () => getApps().length > 0;

export const pushMessaging: PushMessaging = {
  readToken: async () => (isFirebaseReady() ? getToken(getMessaging()) : ''),

  async deleteToken() {
    if (isFirebaseReady()) await deleteToken(getMessaging());
  },

  subscribeToTokens: (onToken) => (isFirebaseReady() ? onTokenRefresh(getMessaging(), onToken) : () => {}),

  subscribeToTaps(onTap) {
    if (!isFirebaseReady()) return () => {};
    const report = (message: RemoteMessage | null) => {
      if (message && isNew(message)) onTap(message.data ?? {});
    };
    // If Android has closed the view but not the process, only this call returns the tapped push message.
    const reportInitialTap = () => {
      getInitialNotification(getMessaging())
        .then(report)
        .catch((error: unknown) => logError(error, 'reading the push that started the app'));
    };
    reportInitialTap();
    const unsubscribeFromTaps = onNotificationOpenedApp(getMessaging(), report);
    const unsubscribeFromForeground = isAppInForeground.subscribe(
      (isInFront) => isInFront && reportInitialTap(),
    );
    return () => {
      unsubscribeFromTaps();
      unsubscribeFromForeground();
    };
  },

  handleInBackground(handle) {
    if (isFirebaseReady()) setBackgroundMessageHandler(getMessaging(), handle);
  },

  nameChannel(name) {
    if (Platform.OS !== 'android') return;
    setNotificationChannelAsync(channelId, { name, importance: AndroidImportance.HIGH }).catch(
      (error: unknown) => logError(error, 'naming the channel of notifications'),
    );
  },
};

/** One tap can be reported several times, and again when Android restores a closed app. */
function isNew({ messageId }: RemoteMessage): boolean {
  if (!messageId) return true;
  if (sharedStorage.getItem(lastOpenedKey) === messageId) return false;
  try {
    sharedStorage.setItem(lastOpenedKey, messageId);
  } catch (error) {
    logError(error, 'saving the id of the tapped notification');
  }
  return true;
}
