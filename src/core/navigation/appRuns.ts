import { ObservableStore } from '../state/ObservableStore';
import type { PageToOpen } from './pages';

interface AppRun {
  readonly number: number;
  /** The first pages, the front one last. If omitted, the app chooses its first page itself. */
  readonly pages?: readonly PageToOpen[];
}

/** The current start or restart of the app. For each, the root view creates a new page stack and new history entries. */
export const appRuns = new ObservableStore<AppRun>({ number: 1 });

export const recreatePageStack = (...pages: readonly PageToOpen[]) =>
  appRuns.publish({ number: appRuns.value.number + 1, pages: pages.length > 0 ? pages : undefined });
