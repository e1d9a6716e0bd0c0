import { ObservableStore } from '../state/ObservableStore';
import type { PageToOpen } from './pages';

interface AppRun {
  readonly number: number;
  /** Where it begins, the page in front at the end; without any it finds out, as at every start. */
  readonly pages?: readonly PageToOpen[];
}

/** The root view builds its pages for each run, and the browser's history knows only those of the last one. */
export const appRuns = new ObservableStore<AppRun>({ number: 1 });

export const beginRun = (...pages: readonly PageToOpen[]) =>
  appRuns.publish({ number: appRuns.value.number + 1, pages: pages.length > 0 ? pages : undefined });
