import { copyToClipboard } from './clipboard';
import type { ShareResult } from './shareText';

/** Browsers on phones have a share sheet too; elsewhere the text goes to the clipboard, to be pasted. */
export async function shareText(text: string): Promise<ShareResult> {
  if ('share' in navigator) {
    try {
      await navigator.share({ text });
      return 'shared';
    } catch (error) {
      if (error instanceof DOMException && error.name === 'AbortError') return 'dismissed';
    }
  }
  return (await copyToClipboard(text)) ? 'copied' : 'failed';
}
