import { ObservableStore } from '../state/ObservableStore';
import type { PageToOpen } from './pages';

interface AppRun {
  readonly number: number;
  /** The first pages, the front one last. If omitted, the app chooses its first page as at every start. */
  readonly pages?: readonly PageToOpen[];
}

/** Each start and restart of the app. The root view then creates a new page stack, with new browser history entries. */
export const appRuns = new ObservableStore<AppRun>({ number: 1 });

export const recreatePageStack = (...pages: readonly PageToOpen[]) =>
  appRuns.publish({ number: appRuns.value.number + 1, pages: pages.length > 0 ? pages : undefined });
