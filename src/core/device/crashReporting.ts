import { getApps } from '@react-native-firebase/app';
import { getCrashlytics, recordError, setAttribute, setUserId } from '@react-native-firebase/crashlytics';

export interface CrashReporting {
  record(error: unknown, fatal: boolean): void;
  identify(userId: string, username: string): void;
}

const ready = () => getApps().length > 0;

export const crashReporting: CrashReporting = {
  record(error, fatal) {
    if (!ready()) return;
    const report = error instanceof Error ? error : new Error(String(error));
    recordError(getCrashlytics(), report, fatal ? 'fatal' : undefined);
  },
  identify(userId, username) {
    if (!ready()) return;
    void setUserId(getCrashlytics(), userId);
    void setAttribute(getCrashlytics(), 'username', username);
  },
};
