import { Platform } from 'react-native';

/** The platform names of the back end. */
export type DevicePlatform = 'IOS' | 'ANDROID' | 'MACOS' | 'WINDOWS' | 'LINUX' | 'OTHER';

export const currentDevicePlatform: DevicePlatform = Platform.select({
  ios: 'IOS',
  android: 'ANDROID',
  default: 'OTHER',
});
