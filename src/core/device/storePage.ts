import { locate } from '../../dependency_injection/locator';
import { EnvironmentConfigProvider } from '../environment/EnvironmentConfigProvider';
import { appInfo } from './appInfo';
import { openUrl } from './openUrl';
import { currentDevicePlatform } from './platform';

/** Opens the app's page in the platform's store. Apple's knows apps by a number of its own. */
export async function openStorePage() {
  if (currentDevicePlatform !== 'IOS')
    return openUrl(`https://play.google.com/store/apps/details?id=${appInfo.packageName}`);
  const { appleStoreId } = await locate(EnvironmentConfigProvider).getEnvironmentConfig();
  return openUrl(`https://apps.apple.com/app/id${appleStoreId}`);
}
