import { getApps } from '@react-native-firebase/app';
import { getAnalytics, logEvent, setUserId, setUserProperty } from '@react-native-firebase/analytics';

export interface FirebaseAnalytics {
  log(name: string, parameters: Record<string, unknown>): void;
  identify(userId: string, username: string): void;
}

const isFirebaseReady = () => getApps().length > 0;

export const firebaseAnalytics: FirebaseAnalytics = {
  log(name, parameters) {
    if (isFirebaseReady()) logEvent(getAnalytics(), name, parameters);
  },
  identify(userId, username) {
    if (!isFirebaseReady()) return;
    void setUserId(getAnalytics(), userId || null);
    void setUserProperty(getAnalytics(), 'username', username || null);
  },
};
