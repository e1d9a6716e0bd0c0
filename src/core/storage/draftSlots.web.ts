import { reloadApp } from '../device/reloadApp';
import type { Id } from '../paging';
import { logError } from '../logging/logger';
import { SerialTaskQueue } from '../SerialTaskQueue';
import { sharedStorage, tabStorage } from './deviceStorage';
import { acquireTabLock, hasTabLocks } from './otherTabs.web';
import { readStoredTexts } from './readStoredTexts';

const key = 'drawer';
const newName = () => Math.random().toString(36).slice(2);

/**
 * The name of this tab's storage slot for drafts. Only one tab uses a slot, so that no draft is shown and sent twice.
 * While a tab is gone, another one adopts its slot: browsers discard even open tabs to save memory, and restore them
 * later.
 */
let ownSlot = tabStorage.getItem(key) ?? newName();
rememberOwnSlot();
let releaseOwnSlot: (() => void) | undefined;
/** Slots adopted from closed tabs. */
const adoptedSlots = new Set<string>();

/** After a reload, the previous page may hold its lock a moment longer. In a duplicated tab, the wait times out. */
const patience = 500;

/** One call at a time: a parallel one would mistake this tab's locks for another tab's. */
const turns = new SerialTaskQueue();

/** Claims this tab's slot and adopts those of closed tabs. Call it before reading the user's drafts. */
export const claimDraftSlot = (userId: Id) =>
  turns.runSerially(async () => {
    if (hasTabLocks) {
      releaseOwnSlot ??= await acquireTabLock(ownSlot, AbortSignal.timeout(patience));
      if (!releaseOwnSlot) {
        const other = newName();
        releaseOwnSlot = await acquireTabLock(other);
        // Browsers that block storage block locks too. The drafts then exist only in this page.
        if (!releaseOwnSlot) return;
        ownSlot = other;
      }
      await acquireTabLock(textLockOf(ownSlot), 'stolen');
      await adoptLeftSlots(userId);
    }
    rememberOwnSlot();
  });

/** Lets the tab find its slot after a reload. */
function rememberOwnSlot() {
  try {
    tabStorage.setItem(key, ownSlot);
  } catch (error) {
    logError(error, 'storing the name of the draft slot');
  }
}

const textLockOf = (name: string) => `texts in ${name}`;

/** Adopts the user's slots of closed tabs. A slot with a draft whose key is already taken is left to another tab. */
async function adoptLeftSlots(userId: Id) {
  // Includes slots adopted before: the user may be signing in again in the same tab.
  const taken = new Set([ownSlot, ...adoptedSlots].flatMap((name) => draftKeysIn(name, userId)));
  for (const name of slotsOf(userId)) {
    const draftKeys = draftKeysIn(name, userId);
    if (draftKeys.some((draftKey) => taken.has(draftKey))) continue;
    if (!(await acquireTabLock(textLockOf(name), 'none', () => returnSlot(name, draftKeys)))) continue;
    adoptedSlots.add(name);
    for (const draftKey of draftKeys) taken.add(draftKey);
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

const draftKeysIn = (name: string, userId: Id) =>
  [...readStoredTexts(sharedStorage, textsIn(name, userId)).keys()].filter(
    (draftKey) => !/\brecent /.test(draftKey),
  );

const textsIn = (name: string, userId: Id) => `texts of ${userId} in ${name}`;

function slotsOf(userId: Id): readonly string[] {
  const start = textsIn('', userId);
  const keys = Array.from({ length: sharedStorage.length }, (_, index) => sharedStorage.key(index) ?? '');
  return keys.filter((name) => name.startsWith(start)).map((name) => name.slice(start.length));
}

/** Storage keys, this tab's own slot first. */
export const ownDraftKeys = (userId: Id) => [ownSlot, ...adoptedSlots].map((name) => textsIn(name, userId));
export const allDraftKeys = (userId: Id) => slotsOf(userId).map((name) => textsIn(name, userId));
