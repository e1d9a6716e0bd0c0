import { openBrowserAsync } from 'expo-web-browser';
import { logError } from '../logging/logger';
import { openUrl } from './openUrl';
import { webAddress } from './webAddress';

/** Opens a link that leads out of the app: web pages in a browser above the app, email addresses in the mail app. */
export function openLink(link: string) {
  const address = webAddress(link);
  if (!address) return void openUrl(link);
  openBrowserAsync(address, {
    toolbarColor: '#FFFFFF',
    secondaryToolbarColor: '#000000',
    showTitle: true,
  }).catch((error: unknown) => logError(error, 'opening a link', { report: false }));
}
