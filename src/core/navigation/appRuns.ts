import { ObservableStore } from '../state/ObservableStore';

interface AppRun {
  readonly number: number;
  /** Where it begins; without one it finds out, as at every start. */
  readonly firstPage?: { readonly name: string; readonly params?: object };
}

/** The root view builds its pages for each run, and the browser's history knows only those of the last one. */
export const appRuns = new ObservableStore<AppRun>({ number: 1 });

export const beginRun = (firstPage?: AppRun['firstPage']) =>
  appRuns.publish({ number: appRuns.value.number + 1, firstPage });
