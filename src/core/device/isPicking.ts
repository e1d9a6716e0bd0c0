import { passed } from '../passed';
import { ObservableStore } from '../state/ObservableStore';

/** Whether what somebody chooses is still to come: a large photo, or one from a cloud, comes long after its picker has closed. */
export const isPicking = new ObservableStore(false);

/** Ends once whoever chose it has it. What is saved or sent earlier would go without it. */
export async function untilPicked() {
  while (isPicking.value) {
    await isPicking.next((isStill) => !isStill);
    await passed(0);
  }
}
