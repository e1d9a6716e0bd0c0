import { runSuccessRequest } from '../../../core/graphql/runSuccessRequest';

/** Reports that the app was in front for so long, until now. */
export const saveAppScreenTime = (milliseconds: number) =>
  runSuccessRequest(
    'SaveAppScreenTimeFailure',
    `mutation saveAppScreenTime($duration: Int!, $clientCreatedAt: String!) {
      saveAppScreenTime(request: { duration: $duration, clientCreatedAt: $clientCreatedAt }) { success }
    }`,
    { duration: milliseconds, clientCreatedAt: new Date().toISOString() },
  );
