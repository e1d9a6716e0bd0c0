import { launcherBadge } from '../../../core/device/launcherBadge';
import { logError } from '../../../core/logging/logger';
import { SerialTaskQueue } from '../../../core/SerialTaskQueue';
import { sharedStorage } from '../../../core/storage/deviceStorage';

const key = 'appBadgeCount';

/** The icon takes its time, and the last number has to stay. */
const turns = new SerialTaskQueue();

const inTurn = (work: () => Promise<void>) =>
  turns.runSerially(() => work().catch((error: unknown) => logError(error, 'the badge')));

const change = (next: (before: number) => number) =>
  inTurn(async () => {
    const before = readAppBadgeCount();
    const count = next(before);
    saveAppBadgeCount(count);
    await launcherBadge.show(count, before);
  });

/** Shows on the app's icon how much there is to read. */
export const setAppBadgeCount = (count: number) => change(() => count);

/** A push came while nobody looked. What it is about the back end counts, once the app is in front. */
export const incrementAppBadgeFromBackground = () => change((before) => before + 1);

/** Whoever signs out leaves nothing of theirs on the icon and in the tray. */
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
    logError(error, 'keeping the badge');
  }
}
