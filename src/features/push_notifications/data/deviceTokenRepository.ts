import { currentDevicePlatform } from '../../../core/device/platform';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';

/** Idempotent, so it runs like a query: it is retried until the back end responds. */
export const saveDeviceToken = (token: string) =>
  runGraphQLQuery(
    `mutation notificationSaveDeviceToken($token: String!, $platform: Platform!) {
      notificationSaveDeviceToken(token: $token, platform: $platform) { success }
    }`,
    () => undefined,
    { token, platform: currentDevicePlatform },
  );
