import { reloadApp } from '../device/reloadApp';
import type { Id } from '../paging';
import { logError } from '../logging/logger';
import { SerialTaskQueue } from '../SerialTaskQueue';
import { sharedStorage, tabStorage } from './deviceStorage';
import { hold, knowsOtherTabs } from './otherTabs.web';
import { readStoredTexts } from './readStoredTexts';

const key = 'drawer';
const newName = () => Math.random().toString(36).slice(2);

/**
 * What somebody writes lies in a drawer that only one tab has: no two of them show and send the same. It outlasts its tab,
 * and others look after it until that is back: browsers also end tabs that they still show, to save memory.
 */
let drawer = tabStorage.getItem(key) ?? newName();
rememberDrawer();
let letGo: (() => void) | undefined;
/** Those of tabs that are gone. */
const lent = new Set<string>();

/** After a reload the page before may take a moment to go. A tab that the browser has copied waits in vain. */
const patience = 500;

/** What this tab itself has just taken would look as if another one had it. */
const turns = new SerialTaskQueue();

/** Finds this person's texts their drawers. To be called before any of them is read. */
export const openDrawer = (userId: Id) =>
  turns.runSerially(async () => {
    if (knowsOtherTabs) {
      letGo ??= await hold(drawer, AbortSignal.timeout(patience));
      if (!letGo) {
        const other = newName();
        letGo = await hold(other);
        // Browsers that refuse storage refuse this too: what was written here lies in this page alone.
        if (!letGo) return;
        drawer = other;
      }
      await hold(loanOf(drawer), 'stolen');
      await borrowLeft(userId);
    }
    rememberDrawer();
  });

/** A reload finds it again. */
function rememberDrawer() {
  try {
    tabStorage.setItem(key, drawer);
  } catch (error) {
    logError(error, 'noting where texts are kept');
  }
}

const loanOf = (name: string) => `texts in ${name}`;

/** What was begun twice in one place couldn't be told apart: the second drawer waits for another tab. */
async function borrowLeft(userId: Id) {
  // Somebody may sign in again in the same tab, which has some of them then.
  const taken = new Set([drawer, ...lent].flatMap((name) => begunIn(name, userId)));
  for (const name of drawersOf(userId)) {
    const begun = begunIn(name, userId);
    if (begun.some((place) => taken.has(place))) continue;
    if (!(await hold(loanOf(name), 'none', () => giveBack(name, begun)))) continue;
    lent.add(name);
    for (const place of begun) taken.add(place);
  }
}

/** What goes out there would still be shown here as not sent: whoever comes back to this tab finds it begun anew. */
function giveBack(name: string, begun: readonly string[]) {
  lent.delete(name);
  // A tab that slept hears of it late: there it may have gone out already.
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

/** The tab's own comes first. */
export const textsInMyDrawers = (userId: Id) => [drawer, ...lent].map((name) => textsIn(name, userId));
export const textsInAllDrawers = (userId: Id) => drawersOf(userId).map((name) => textsIn(name, userId));
