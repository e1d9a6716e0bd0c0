import type { PickedImage } from '../../../core/device/imagePicker';
import type { ObservableStore } from '../../../core/state/ObservableStore';
import { maxAttachmentMebibytes } from '../data/messagesRepository';
import type { ChatMessageDraft, PickedAttachment } from './chatMessage';

export const largestAttachment = maxAttachmentMebibytes;

/** Adds pictures to what is being written. Answers whether all of them were small enough. */
export function attachPictures(draft: ObservableStore<ChatMessageDraft>, pictures: readonly PickedImage[]) {
  const fitting = pictures.filter(({ size }) => size <= largestAttachment * 2 ** 20);
  const attachments = fitting.map<PickedAttachment>(({ uri, ...file }) => ({
    id: '',
    filename: file.name,
    url: uri,
    thumbUrl: '',
    size: file.size,
    fileType: 'image',
    file,
  }));
  draft.publish({ ...draft.value, attachments: [...draft.value.attachments, ...attachments] });
  return fitting.length === pictures.length;
}
