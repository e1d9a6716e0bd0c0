import { currentDevicePlatform } from '../../../core/device/platform';
import { runSuccessRequest } from '../../../core/graphql/runSuccessRequest';

export const saveDeviceToken = (token: string) =>
  runSuccessRequest(
    'UpdateDeviceTokenFailure',
    `mutation notificationSaveDeviceToken($token: String!, $platform: Platform!) {
      notificationSaveDeviceToken(token: $token, platform: $platform) { success }
    }`,
    { token, platform: currentDevicePlatform },
  );
