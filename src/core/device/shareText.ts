import { Share } from 'react-native';
import { logError } from '../logging/logger';

/** "dismissed" if the user cancels, "copied" if the browser cannot share and the text is in the clipboard instead. */
export type ShareResult = 'shared' | 'copied' | 'dismissed' | 'failed';

/** Hands a text, such as a link, to the phone's own share sheet. */
export async function shareText(text: string): Promise<ShareResult> {
  try {
    const { action } = await Share.share({ message: text });
    return action === Share.dismissedAction ? 'dismissed' : 'shared';
  } catch (error) {
    logError(error, 'sharing a text', { report: false });
    return 'failed';
  }
}
