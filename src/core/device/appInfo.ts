import { applicationId, nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { manufacturer, modelName, osVersion } from 'expo-device';
import { currentDevicePlatform, type DevicePlatform } from './platform';
// App bundles contain only imported files, and the licenses of third-party code have to be included.
import '../../../dist/LICENSES.md';

export interface AppDeviceInfo {
  readonly storeName: string;
  readonly packageName: string;
  readonly version: string;
  readonly buildNumber: string;
  readonly device: {
    readonly platform: DevicePlatform;
    readonly model: string;
    readonly osVersion: string;
  };
}

const isAndroid = currentDevicePlatform === 'ANDROID';

export const appInfo: AppDeviceInfo = {
  storeName: isAndroid ? 'google play' : 'app store',
  packageName: applicationId ?? '',
  version: nativeApplicationVersion ?? '',
  buildNumber: nativeBuildVersion ?? '',
  device: {
    platform: currentDevicePlatform,
    model: isAndroid ? `${manufacturer} ${modelName}` : `${modelName} `,
    osVersion: osVersion ?? '',
  },
};
