import { getApps } from '@react-native-firebase/app';
import { getCrashlytics, recordError, setAttribute, setUserId } from '@react-native-firebase/crashlytics';

export interface CrashReporting {
  record(error: unknown): void;
  identify(userId: string, username: string): void;
}

const ready = () => getApps().length > 0;

// The first call starts Crashlytics, which then reports crashes automatically.
if (ready()) getCrashlytics();

export const crashReporting: CrashReporting = {
  record(error) {
    if (ready()) recordError(getCrashlytics(), error instanceof Error ? error : new Error(String(error)));
  },
  identify(userId, username) {
    if (!ready()) return;
    void setUserId(getCrashlytics(), userId);
    void setAttribute(getCrashlytics(), 'username', username);
  },
};
