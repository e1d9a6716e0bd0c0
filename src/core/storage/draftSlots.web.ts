import { reloadApp } from '../device/reloadApp';
import type { Id } from '../paging';
import { logError } from '../logging/logger';
import { SerialTaskQueue } from '../SerialTaskQueue';
import { sharedStorage, tabStorage } from './deviceStorage';
import { acquireTabLock, hasTabLocks } from './tabLocks.web';
import { readStoredTexts } from './readStoredTexts';

const storageKey = 'drawer';
const createSlotName = () => Math.random().toString(36).slice(2);

/**
 * The name of this tab's storage slot for drafts. Only one tab uses a slot, so that no draft is shown and sent twice.
 * While a tab is gone, another one adopts its slot: browsers discard even open tabs to save memory, and restore them
 * later.
 */
let ownSlot = tabStorage.getItem(storageKey) ?? createSlotName();
rememberOwnSlot();
let releaseOwnSlot: (() => void) | undefined;
/** Slots adopted from closed tabs. */
const adoptedSlots = new Set<string>();

/** After a reload, the previous page may hold its lock a moment longer. In a duplicated tab, the wait times out. */
const lockTimeout = 500;

/** One call at a time: a parallel one would mistake this tab's locks for another tab's. */
const claimQueue = new SerialTaskQueue();

/** Claims this tab's slot and adopts those of closed tabs. Call it before reading the user's drafts. */
export const claimDraftSlot = (userId: Id) =>
  claimQueue.runSerially(async () => {
    if (hasTabLocks) {
      releaseOwnSlot ??= await acquireTabLock(ownSlot, AbortSignal.timeout(lockTimeout));
      if (!releaseOwnSlot) {
        const newSlot = createSlotName();
        releaseOwnSlot = await acquireTabLock(newSlot);
        // Browsers that block storage block locks too. The drafts then exist only in this page.
        if (!releaseOwnSlot) return;
        ownSlot = newSlot;
      }
      await acquireTabLock(textLockName(ownSlot), 'stolen');
      await adoptAbandonedSlots(userId);
    }
    rememberOwnSlot();
  });

/** Lets the tab find its slot after a reload. */
function rememberOwnSlot() {
  try {
    tabStorage.setItem(storageKey, ownSlot);
  } catch (error) {
    logError(error, 'storing the name of the draft slot');
  }
}

const textLockName = (name: string) => `texts in ${name}`;

/** Adopts the user's slots of closed tabs, except those with a draft whose key this tab already uses. */
async function adoptAbandonedSlots(userId: Id) {
  // Includes slots adopted before: the user may be signing in again in the same tab.
  const usedDraftKeys = new Set([ownSlot, ...adoptedSlots].flatMap((name) => draftKeysIn(name, userId)));
  for (const name of findSlots(userId)) {
    const draftKeys = draftKeysIn(name, userId);
    if (draftKeys.some((draftKey) => usedDraftKeys.has(draftKey))) continue;
    if (!(await acquireTabLock(textLockName(name), 'none', () => returnSlot(name, draftKeys)))) continue;
    adoptedSlots.add(name);
    for (const draftKey of draftKeys) usedDraftKeys.add(draftKey);
  }
}

/**
 * Gives an adopted slot back to its own tab. This tab would show drafts sent there as unsent, so it reloads when the
 * user returns.
 */
function returnSlot(name: string, draftKeys: readonly string[]) {
  adoptedSlots.delete(name);
  // `draftKeys` is from the adoption: a suspended tab runs this late, when the drafts may have been sent.
  if (draftKeys.length > 0)
    document.addEventListener('visibilitychange', () => document.hidden || reloadApp());
}

/** Omits values that aren't drafts: they have "recent" in their key. */
const draftKeysIn = (name: string, userId: Id) =>
  [...readStoredTexts(sharedStorage, slotKey(name, userId)).keys()].filter(
    (draftKey) => !/\brecent /.test(draftKey),
  );

const slotKey = (name: string, userId: Id) => `texts of ${userId} in ${name}`;

function findSlots(userId: Id): readonly string[] {
  const prefix = slotKey('', userId);
  const keys = Array.from({ length: sharedStorage.length }, (_, index) => sharedStorage.key(index) ?? '');
  return keys.filter((name) => name.startsWith(prefix)).map((name) => name.slice(prefix.length));
}

/** Storage keys, this tab's own slot first. */
export const ownSlotKeys = (userId: Id) => [ownSlot, ...adoptedSlots].map((name) => slotKey(name, userId));
export const allSlotKeys = (userId: Id) => findSlots(userId).map((name) => slotKey(name, userId));
