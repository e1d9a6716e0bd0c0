import { launcherBadge } from '../../../core/device/launcherBadge';
import { logError } from '../../../core/logging/logger';
import { SerialTaskQueue } from '../../../core/SerialTaskQueue';
import { sharedStorage } from '../../../core/storage/deviceStorage';

const storageKey = 'appBadgeCount';

/** Updates are asynchronous, and run one at a time so that the latest number wins. */
const badgeTasks = new SerialTaskQueue();

const runSerially = (task: () => Promise<void>) =>
  badgeTasks.runSerially(() => task().catch((error: unknown) => logError(error, 'updating the badge')));

const changeBadgeCount = (getNextCount: (previousCount: number) => number) =>
  runSerially(async () => {
    const previousCount = readAppBadgeCount();
    const count = getNextCount(previousCount);
    saveAppBadgeCount(count);
    await launcherBadge.show(count, previousCount);
  });

/** Shows the number of unread notifications on the app's icon. */
export const setAppBadgeCount = (count: number) => changeBadgeCount(() => count);

/** For push messages in the background. In the foreground, the back end's number replaces this one. */
export const incrementAppBadgeFromBackground = () => changeBadgeCount((previousCount) => previousCount + 1);

/** Also removes the signed-out user's messages from the notification center. */
export const clearAppBadge = () =>
  runSerially(async () => {
    saveAppBadgeCount(0);
    await launcherBadge.clear();
  });

function readAppBadgeCount(): number {
  try {
    return Number(sharedStorage.getItem(storageKey)) || 0;
  } catch (error) {
    logError(error, 'reading the badge');
    return 0;
  }
}

function saveAppBadgeCount(count: number) {
  try {
    sharedStorage.setItem(storageKey, String(count));
  } catch (error) {
    logError(error, 'saving the badge');
  }
}
