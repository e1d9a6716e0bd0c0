import type { ChatAttachment } from '../../domain/chatMessage';

/** Where the small copy of an attachment lies. One that is still on this device has none. */
export function thumbnailOf({ thumbUrl, url }: Pick<ChatAttachment, 'thumbUrl' | 'url'>): string {
  if (thumbUrl !== '') return thumbUrl;
  return /^https?:/.test(url) ? url.replace(/\.[^./]*$/, '_thumb.jpg') : url;
}
