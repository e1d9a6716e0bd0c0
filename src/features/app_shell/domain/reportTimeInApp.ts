import { measureTimeInFront } from '../../../core/device/timeInFront';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import { saveAppScreenTime } from '../data/screenTimeRepository';

/** Reports each stretch in which the app is in front, until it is called off. One that can't be reported is lost. */
export const reportTimeInApp = () =>
  measureTimeInFront((milliseconds) => {
    // The last stretch can end with a log-out: nobody is there any more to report for.
    if (locate(UserStore).isSignedIn) void saveAppScreenTime(milliseconds);
  });
