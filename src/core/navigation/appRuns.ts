import { ObservableStore } from '../state/ObservableStore';

/** The current start or restart of the app. For each, the root view creates a new page stack. */
export const appRuns = new ObservableStore({ number: 1 });

export const recreatePageStack = () => appRuns.publish({ number: appRuns.value.number + 1 });
