import { version } from '../../../package.json';
import type { AppDeviceInfo } from './appInfo';

export const appInfo: AppDeviceInfo = {
  storeName: 'web',
  packageName: 'app.ombrel.mobile',
  version,
  buildNumber: '',
  // What a browser calls itself is all that is known of the device.
  device: { platform: 'OTHER', model: navigator.userAgent, osVersion: '' },
};
