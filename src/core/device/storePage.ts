import { openUrl } from './openUrl';
import { appInfo } from './appInfo';
import { currentDevicePlatform } from './platform';

/** Opens the app's page in the platform's store. */
export const openStorePage = () =>
  currentDevicePlatform === 'IOS'
    ? openUrl(`https://apps.apple.com/app/id${appInfo.packageName}`)
    : openUrl(`https://play.google.com/store/apps/details?id=${appInfo.packageName}`);
