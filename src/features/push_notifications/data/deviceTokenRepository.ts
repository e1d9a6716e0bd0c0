import { currentDevicePlatform } from '../../../core/device/platform';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';

/** Counts once however often it is sent. So it goes out until the back end answers, as what only reads does. */
export const saveDeviceToken = (token: string) =>
  runGraphQLQuery(
    `mutation notificationSaveDeviceToken($token: String!, $platform: Platform!) {
      notificationSaveDeviceToken(token: $token, platform: $platform) { success }
    }`,
    () => undefined,
    { token, platform: currentDevicePlatform },
  );
