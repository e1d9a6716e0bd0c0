import { getApps } from '@react-native-firebase/app';
import { getCrashlytics, recordError, setAttribute, setUserId } from '@react-native-firebase/crashlytics';

export interface CrashReporting {
  record(error: unknown): void;
  identify(userId: string, username: string): void;
}

const isFirebaseReady = () => getApps().length > 0;

// The first call starts Crashlytics, which then reports crashes automatically.
if (isFirebaseReady()) getCrashlytics();

export const crashReporting: CrashReporting = {
  record(error) {
    if (isFirebaseReady())
      recordError(getCrashlytics(), error instanceof Error ? error : new Error(String(error)));
  },
  identify(userId, username) {
    if (!isFirebaseReady()) return;
    void setUserId(getCrashlytics(), userId);
    void setAttribute(getCrashlytics(), 'username', username);
  },
};
