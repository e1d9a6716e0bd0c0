import type { PickedImage } from '../../../core/device/imagePicker';
import type { ObservableStore } from '../../../core/state/ObservableStore';
import { maxAttachmentMebibytes, type ChatMessageDraft, type PickedAttachment } from './chatMessage';

/** Adds pictures to what is being written. Answers whether all of them were small enough. */
export function attachPictures(draft: ObservableStore<ChatMessageDraft>, pictures: readonly PickedImage[]) {
  const fitting = pictures.filter(({ size }) => size <= maxAttachmentMebibytes * 2 ** 20);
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
