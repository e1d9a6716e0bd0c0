import { launcherBadge } from '../../../core/device/launcherBadge';
import { logError } from '../../../core/logging/logger';
import { SerialTaskQueue } from '../../../core/SerialTaskQueue';
import { sharedStorage } from '../../../core/storage/deviceStorage';

const key = 'appBadgeCount';

/** Updates are asynchronous, and run one at a time so that the latest number wins. */
const turns = new SerialTaskQueue();

const inTurn = (work: () => Promise<void>) =>
  turns.runSerially(() => work().catch((error: unknown) => logError(error, 'updating the badge')));

const change = (next: (before: number) => number) =>
  inTurn(async () => {
    const before = readAppBadgeCount();
    const count = next(before);
    saveAppBadgeCount(count);
    await launcherBadge.show(count, before);
  });

/** Shows the number of unread notifications on the app's icon. */
export const setAppBadgeCount = (count: number) => change(() => count);

/** For push messages in the background. In the foreground, the back end's number replaces this one. */
export const incrementAppBadgeFromBackground = () => change((before) => before + 1);

/** Also removes the signed-out user's messages from the notification center. */
export const clearAppBadge = () =>
  inTurn(async () => {
    saveAppBadgeCount(0);
    await launcherBadge.clear();
  });

function readAppBadgeCount(): number {
  try {
    return Number(sharedStorage.getItem(key)) || 0;
  } catch (error) {
    logError(error, 'reading the badge');
    return 0;
  }
}

function saveAppBadgeCount(count: number) {
  try {
    sharedStorage.setItem(key, String(count));
  } catch (error) {
    logError(error, 'saving the badge');
  }
}
