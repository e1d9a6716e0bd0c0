import { locate } from '../../dependency_injection/locator';
import { EnvironmentConfigProvider } from '../environment/EnvironmentConfigProvider';
import { webSiteUrl } from '../environment/hosts';
import { logError } from '../logging/logger';
import { appInfo } from './appInfo';
import { openUrl } from './openUrl';
import { currentDevicePlatform } from './platform';

/**
 * Opens the app's page in the platform's store. Apple needs a numeric id for this; without it, opens the web site,
 * which has to link to the store.
 */
export async function openStorePage() {
  if (currentDevicePlatform !== 'IOS')
    return openUrl(`https://play.google.com/store/apps/details?id=${appInfo.packageName}`);
  try {
    const { appleStoreId } = await locate(EnvironmentConfigProvider).getEnvironmentConfig();
    return await openUrl(`https://apps.apple.com/app/id${appleStoreId}`);
  } catch (error) {
    logError(error, 'looking for the store page');
    return openUrl(webSiteUrl);
  }
}
