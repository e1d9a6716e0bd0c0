import { deleteTemporaryFile } from '../../../core/device/deleteTemporaryFile';
import { fetchMedia } from '../../../core/device/fetchMedia';
import { logError } from '../../../core/logging/logger';
import { saveToGallery } from '../../media/domain/saving/saveToGallery';
import { watermarkImage } from '../../media/domain/saving/watermarkImage';
import type { ChatAttachment } from './chatMessage';

/** Saves pictures and videos to the device's gallery, one at a time. Returns true if all were saved. */
export async function saveAttachments(attachments: readonly ChatAttachment[], username: string) {
  let areAllSaved = true;
  for (const attachment of attachments) {
    if (!(await saveAttachment(attachment, username))) areAllSaved = false;
  }
  return areAllSaved;
}

/** Pictures get a watermark with the sender's name. */
async function saveAttachment({ url, fileType, filename }: ChatAttachment, username: string) {
  try {
    const isVideo = fileType.startsWith('video');
    const file = await fetchMedia(url, isVideo ? 'video' : 'image', filename);
    const watermarked = isVideo ? { value: file } : await watermarkImage(file, username);
    const isSaved = 'value' in watermarked && 'value' in (await saveToGallery(watermarked.value));
    deleteTemporaryFile(file);
    if ('value' in watermarked) deleteTemporaryFile(watermarked.value);
    return isSaved;
  } catch (error) {
    logError(error, 'fetching an attachment', { report: false });
    return false;
  }
}
