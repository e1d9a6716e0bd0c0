import { measureTimeInFront } from '../../../core/device/timeInFront';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import { saveAppScreenTime } from '../data/screenTimeRepository';

/** Reports each period in the foreground, until the returned function is called. Failed reports aren't repeated. */
export const reportTimeInApp = () =>
  measureTimeInFront((milliseconds) => {
    // If a sign-out ends the period, there is no user to report it for.
    if (locate(UserStore).isSignedIn) void saveAppScreenTime(milliseconds);
  });
