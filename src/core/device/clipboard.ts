import { getStringAsync, setStringAsync } from 'expo-clipboard';
import { logError } from '../logging/logger';

/** Answers whether the text is in the clipboard now: browsers may refuse it. */
export async function copyToClipboard(text: string): Promise<boolean> {
  try {
    return await setStringAsync(text);
  } catch (error) {
    logError(error, 'copying a text', { report: false });
    return false;
  }
}

/** "" where there is no text, and none where the browser doesn't tell it. */
export async function readClipboard(): Promise<string | undefined> {
  try {
    return await getStringAsync();
  } catch (error) {
    logError(error, 'reading the clipboard', { report: false });
    return undefined;
  }
}
