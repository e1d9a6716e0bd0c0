import type { Id } from '../paging';
import { logError } from '../logging/logger';
import { SerialTaskQueue } from '../SerialTaskQueue';
import { sharedStorage, tabStorage } from './deviceStorage';
import { hold, knowsOtherTabs } from './otherTabs.web';

const key = 'drawer';
const newName = () => Math.random().toString(36).slice(2);

/**
 * What somebody writes lies in a drawer that only one tab has: no two of them show and send the same. It outlasts its tab,
 * and one that opens later goes on with it.
 */
let drawer = tabStorage.getItem(key) ?? newName();
rememberDrawer();
let letGo: (() => void) | undefined;

/** After a reload the page before may take a moment to go. A tab that the browser has copied waits in vain. */
const patience = 500;

/** What this tab itself has just taken would look as if another one had it. */
const turns = new SerialTaskQueue();

/** Finds this person's texts a drawer. To be called before any of them is read. */
export const openDrawer = (userId: Id) =>
  turns.runSerially(async () => {
    if (knowsOtherTabs) {
      letGo ??= await hold(drawer, AbortSignal.timeout(patience));
      if (!letGo || !sharedStorage.getItem(textsInDrawer(userId))) await changeDrawer(userId);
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

/** To the fullest one that a closed tab has left. */
async function changeDrawer(userId: Id) {
  const sizeOf = (name: string) => sharedStorage.getItem(textsIn(name, userId))?.length ?? 0;
  const left = drawersOf(userId).toSorted((one, other) => sizeOf(other) - sizeOf(one));
  for (const name of left) {
    const isFree = await hold(name, 'none');
    if (!isFree) continue;
    letGo?.();
    [drawer, letGo] = [name, isFree];
    return;
  }
  if (letGo) return;
  drawer = newName();
  letGo = await hold(drawer);
}

const textsIn = (name: string, userId: Id) => `texts of ${userId} in ${name}`;

function drawersOf(userId: Id): readonly string[] {
  const start = textsIn('', userId);
  const keys = Array.from({ length: sharedStorage.length }, (_, index) => sharedStorage.key(index) ?? '');
  return keys.filter((name) => name.startsWith(start)).map((name) => name.slice(start.length));
}

export const textsInDrawer = (userId: Id) => textsIn(drawer, userId);
export const textsInAllDrawers = (userId: Id) => drawersOf(userId).map((name) => textsIn(name, userId));
