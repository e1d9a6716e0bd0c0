import { forgetSession } from '../../dependency_injection/locator';
import { ObservableStore } from '../state/ObservableStore';

/** Counts how often the app began anew; the root view builds its pages for each run. */
export const appRuns = new ObservableStore(1);

/** Begins anew: no page, no store and no browser history keeps anything of the session before. */
export function restartApp() {
  forgetSession();
  appRuns.publish(appRuns.value + 1);
}
