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
let drawer = tabStorage.getItem(key) ?? newName();
rememberDrawer();
let letGo: (() => void) | undefined;
/** Slots adopted from closed tabs. */
const lent = new Set<string>();

/** After a reload, the previous page may hold its lock a moment longer. In a duplicated tab, the wait times out. */
const patience = 500;

/** One call at a time: a parallel one would mistake this tab's locks for another tab's. */
const turns = new SerialTaskQueue();

/** Claims this tab's slot and adopts those of closed tabs. Call it before reading the user's drafts. */
export const claimDraftSlot = (userId: Id) =>
  turns.runSerially(async () => {
    if (hasTabLocks) {
      letGo ??= await acquireTabLock(drawer, AbortSignal.timeout(patience));
      if (!letGo) {
        const other = newName();
        letGo = await acquireTabLock(other);
        // Browsers that block storage block locks too. The drafts then exist only in this page.
        if (!letGo) return;
        drawer = other;
      }
      await acquireTabLock(loanOf(drawer), 'stolen');
      await borrowLeft(userId);
    }
    rememberDrawer();
  });

/** Lets the tab find its slot after a reload. */
function rememberDrawer() {
  try {
    tabStorage.setItem(key, drawer);
  } catch (error) {
    logError(error, 'storing the name of the draft slot');
  }
}

const loanOf = (name: string) => `texts in ${name}`;

/** Adopts the user's slots of closed tabs. A slot with a second draft for the same place is left to another tab. */
async function borrowLeft(userId: Id) {
  // Includes slots adopted before: the user may be signing in again in the same tab.
  const taken = new Set([drawer, ...lent].flatMap((name) => begunIn(name, userId)));
  for (const name of drawersOf(userId)) {
    const begun = begunIn(name, userId);
    if (begun.some((place) => taken.has(place))) continue;
    if (!(await acquireTabLock(loanOf(name), 'none', () => giveBack(name, begun)))) continue;
    lent.add(name);
    for (const place of begun) taken.add(place);
  }
}

/**
 * Gives an adopted slot back to its own tab. This tab would show drafts sent there as unsent, so it reloads when the
 * user returns.
 */
function giveBack(name: string, begun: readonly string[]) {
  lent.delete(name);
  // `begun` is from the adoption: a suspended tab runs this late, when the drafts may have been sent.
  if (begun.length > 0) document.addEventListener('visibilitychange', () => document.hidden || reloadApp());
}

const begunIn = (name: string, userId: Id) =>
  [...readStoredTexts(sharedStorage, textsIn(name, userId)).keys()].filter(
    (place) => !/\brecent /.test(place),
  );

const textsIn = (name: string, userId: Id) => `texts of ${userId} in ${name}`;

function drawersOf(userId: Id): readonly string[] {
  const start = textsIn('', userId);
  const keys = Array.from({ length: sharedStorage.length }, (_, index) => sharedStorage.key(index) ?? '');
  return keys.filter((name) => name.startsWith(start)).map((name) => name.slice(start.length));
}

/** Storage keys, this tab's own slot first. */
export const ownDraftKeys = (userId: Id) => [drawer, ...lent].map((name) => textsIn(name, userId));
export const allDraftKeys = (userId: Id) => drawersOf(userId).map((name) => textsIn(name, userId));
