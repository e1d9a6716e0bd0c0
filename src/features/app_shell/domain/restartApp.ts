import { recreatePageStack } from '../../../core/navigation/appRuns';
import { closeSheets } from '../../../core/overlays/overlays';
import { forgetSession } from '../../../dependency_injection/locator';

/** Restarts the app with the stored data. Discards the session's stores, all open pages and their browser history. */
export function restartApp() {
  void closeSheets();
  forgetSession();
  recreatePageStack();
}
