import { delay } from '../delay';
import { ObservableStore } from '../state/ObservableStore';

/**
 * True until chosen files are loaded, which can take long for large or cloud photos. On phones, also while the picker
 * is open.
 */
export const isPickingFiles = new ObservableStore(false);

/** Resolves when all chosen files are loaded and handed to the form. Saving earlier would leave them out. */
export async function waitUntilFilesPicked() {
  while (isPickingFiles.value) {
    await isPickingFiles.waitForNext((isPicking) => !isPicking);
    await delay(0);
  }
}
