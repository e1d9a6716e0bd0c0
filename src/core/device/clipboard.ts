import { getStringAsync, setStringAsync } from 'expo-clipboard';
import { logError } from '../logging/logger';

/** Returns false if the browser refuses access to the clipboard. */
export async function copyToClipboard(text: string): Promise<boolean> {
  try {
    return await setStringAsync(text);
  } catch (error) {
    logError(error, 'copying a text', { report: false });
    return false;
  }
}

/** Returns "" if the clipboard contains no text, and undefined if the browser refuses access. */
export async function readClipboard(): Promise<string | undefined> {
  try {
    return await getStringAsync();
  } catch (error) {
    logError(error, 'reading the clipboard', { report: false });
    return undefined;
  }
}
