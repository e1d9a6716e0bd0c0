import { passed } from '../passed';
import { ObservableStore } from '../state/ObservableStore';

/** True while chosen files are loading. Large or cloud photos can take long after the picker has closed. */
export const isPicking = new ObservableStore(false);

/** Resolves when all chosen files are loaded and handed to the form. Saving earlier would leave them out. */
export async function untilPicked() {
  while (isPicking.value) {
    await isPicking.next((isStill) => !isStill);
    await passed(0);
  }
}
