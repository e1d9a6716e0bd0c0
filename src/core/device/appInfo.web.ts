import { version } from '../../../package.json';
import type { AppDeviceInfo } from './appInfo';

export const appInfo: AppDeviceInfo = {
  storeName: 'google play',
  appName: 'Ombrel',
  packageName: 'app.ombrel.mobile',
  version,
  buildNumber: '',
  device: { platform: 'OTHER', model: '', osVersion: '', sdkLevel: 0 },
};
