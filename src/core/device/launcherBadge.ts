// Importing the whole package would register for push notifications and show its own banners.
import { dismissAllNotificationsAsync } from 'expo-notifications/build/dismissAllNotificationsAsync';
import { getBadgeCountAsync } from 'expo-notifications/build/getBadgeCountAsync';
import { setBadgeCountAsync } from 'expo-notifications/build/setBadgeCountAsync';
import { Platform } from 'react-native';

/** The number on the app's icon. Many phones only show a dot and some nothing at all, which is not an error. */
export interface LauncherBadge {
  /** `lastCount` is the last number that the app has set. */
  show(count: number, lastCount: number): Promise<void>;
  /** Also removes the app's notifications from the notification center. */
  clear(): Promise<void>;
}

export const launcherBadge: LauncherBadge = {
  async show(count, lastCount) {
    // Set 0 only if the icon shows a number: 0 also removes all notifications, even those of chat messages, which this
    // number leaves out. On iPhones, a push message may have changed the number. Android forgets it when the process
    // ends, so use `lastCount` there.
    const shown = Platform.OS === 'ios' ? await getBadgeCountAsync() : lastCount;
    if (count > 0 || shown > 0) await setBadgeCountAsync(count);
  },
  async clear() {
    await setBadgeCountAsync(0);
    // Setting 0 does not remove them if badges are disabled.
    await dismissAllNotificationsAsync();
  },
};
