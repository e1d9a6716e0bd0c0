import { Platform } from 'react-native';

/** As the back end names platforms. */
export type DevicePlatform = 'IOS' | 'ANDROID' | 'MACOS' | 'WINDOWS' | 'LINUX' | 'OTHER';

export const currentDevicePlatform: DevicePlatform = Platform.select({
  ios: 'IOS',
  android: 'ANDROID',
  default: 'OTHER',
});
