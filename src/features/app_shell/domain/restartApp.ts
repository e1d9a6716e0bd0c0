import { beginRun } from '../../../core/navigation/appRuns';
import { closeSheets } from '../../../core/overlays/overlays';
import { forgetSession } from '../../../dependency_injection/locator';

/** Begins anew with what is stored. No store, no page and no browser history keeps anything of before. */
export function restartApp() {
  void closeSheets();
  forgetSession();
  beginRun();
}
