import { version } from '../../../package.json';
import type { AppDeviceInfo } from './appInfo';

export const appInfo: AppDeviceInfo = {
  storeName: 'web',
  packageName: 'app.ombrel.mobile',
  version,
  buildNumber: '',
  // Browsers reveal nothing about the device but their user agent.
  device: { platform: 'OTHER', model: navigator.userAgent, osVersion: '' },
};
