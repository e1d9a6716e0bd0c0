import { Linking } from 'react-native';
import { logError } from '../logging/logger';

const safeSchemes = ['http:', 'https:', 'mailto:'];

/** Opens an address outside of the app. */
export async function openUrl(text: string) {
  try {
    const { protocol } = new URL(text);
    if (!safeSchemes.includes(protocol)) throw new Error(`link not opened, unsupported scheme ${protocol}`);
    await Linking.openURL(text);
  } catch (error) {
    logError(error, 'opening a link', { report: false });
  }
}
