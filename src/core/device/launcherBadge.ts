import { dismissAllNotificationsAsync } from 'expo-notifications/build/dismissAllNotificationsAsync';
// The package as a whole would begin to register for push notifications, and show banners of its own.
import { getBadgeCountAsync } from 'expo-notifications/build/getBadgeCountAsync';
import { setBadgeCountAsync } from 'expo-notifications/build/setBadgeCountAsync';
import { Platform } from 'react-native';

/** The number on the app's icon. Many phones show a dot instead, and some nothing: that is no failure. */
export interface LauncherBadge {
  /** `before` is what it showed last, as far as the app knows. */
  show(count: number, before: number): Promise<void>;
  /** Takes the app's notifications out of the tray as well. */
  clear(): Promise<void>;
}

export const launcherBadge: LauncherBadge = {
  async show(count, before) {
    // A 0 empties the tray too, and messages in chats stand there that are not counted here. On iPhones a push may have
    // set the number behind our back; Android forgets it with the process.
    const shown = Platform.OS === 'ios' ? await getBadgeCountAsync() : before;
    if (count > 0 || shown > 0) await setBadgeCountAsync(count);
  },
  async clear() {
    await setBadgeCountAsync(0);
    // Where badges are off, the 0 does nothing.
    await dismissAllNotificationsAsync();
  },
};
