import type { PickedImage } from '../../../core/files/PickedFile';
import type { ObservableStore } from '../../../core/state/ObservableStore';
import type { ChatMessageDraft, PickedAttachment } from './chatMessage';

/** Adds pictures to what is being written. */
export function attachPictures(draft: ObservableStore<ChatMessageDraft>, pictures: readonly PickedImage[]) {
  draft.publish({
    ...draft.value,
    attachments: [...draft.value.attachments, ...pictures.map(attachmentOf)],
  });
}

export const attachmentOf = ({ uri, ...file }: PickedImage): PickedAttachment => ({
  id: '',
  filename: file.name,
  url: uri,
  thumbUrl: '',
  size: file.size,
  fileType: 'image',
  file,
});
