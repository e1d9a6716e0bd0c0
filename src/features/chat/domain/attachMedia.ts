import type { PickedMedia } from '../../../core/files/PickedFile';
import type { ObservableStore } from '../../../core/state/ObservableStore';
import type { ChatMessageDraft, PickedAttachment } from './chatMessage';

/** Adds pictures and videos to a draft. */
export function attachMedia(draft: ObservableStore<ChatMessageDraft>, media: readonly PickedMedia[]) {
  draft.publish({
    ...draft.value,
    attachments: [...draft.value.attachments, ...media.map(attachmentOf)],
  });
}

export const attachmentOf = ({ uri, ...file }: PickedMedia): PickedAttachment => ({
  id: '',
  filename: file.name,
  url: uri,
  thumbUrl: '',
  size: file.size,
  fileType: fileTypeOf(file.type),
  file,
});

function fileTypeOf(type: string) {
  if (type === 'application/pdf') return type;
  return type.startsWith('video/') ? 'video' : 'image';
}
