import { runVoidMutation } from '../../../core/graphql/runVoidMutation';

/** Reports for how long the app was in the foreground, up to now. */
export const saveAppScreenTime = (milliseconds: number) =>
  runVoidMutation(
    'SaveAppScreenTimeFailure',
    `mutation saveAppScreenTime($duration: Int!, $clientCreatedAt: String!) {
      saveAppScreenTime(request: { duration: $duration, clientCreatedAt: $clientCreatedAt }) { success }
    }`,
    { duration: milliseconds, clientCreatedAt: new Date().toISOString() },
  );
