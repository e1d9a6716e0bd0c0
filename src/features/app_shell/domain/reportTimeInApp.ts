import { measureTimeInFront } from '../../../core/device/timeInFront';
import { runSuccessRequest } from '../../../core/graphql/runSuccessRequest';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';

/** Reports each stretch in which the app is in front, until it is called off. One that can't be reported is lost. */
export const reportTimeInApp = () =>
  measureTimeInFront((milliseconds) => {
    // The last stretch can end with a log-out: nobody is there any more to report for.
    if (!locate(UserStore).isSignedIn) return;
    void runSuccessRequest(
      'SaveAppScreenTimeFailure',
      `mutation saveAppScreenTime($duration: Int!, $clientCreatedAt: String!) {
        saveAppScreenTime(request: { duration: $duration, clientCreatedAt: $clientCreatedAt }) { success }
      }`,
      { duration: Math.floor(milliseconds / 1000), clientCreatedAt: new Date().toISOString() },
    );
  });
