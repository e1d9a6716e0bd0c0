import { logTap } from '../../../../core/analytics/events';
import { isFeatureEnabled } from '../../../../core/feature_flags/featureFlags';
import { removeInvalidFiles } from '../../../../core/files/removeInvalidFiles';
import type { PickedMedia } from '../../../../core/files/PickedFile';
import { showRestriction } from '../../../../core/overlays/showRestriction';
import { ObservableStore } from '../../../../core/state/ObservableStore';
import { strings } from '../../../../localization/strings';
import { MediaPickerStore } from '../../../media/ui/shared/MediaPickerStore';
import { pickFromGallery } from '../../../media/ui/shared/pickFromGallery';
import { attachMedia } from '../../domain/attachMedia';
import type { ChatMessageDraft } from '../../domain/chatMessage';

/** Selects the attachments of a draft. The store's value is true while the panel below the message field is open. */
export class AttachmentPanelState extends ObservableStore<boolean> {
  readonly #draft: () => ObservableStore<ChatMessageDraft>;
  readonly picker: MediaPickerStore;

  constructor(
    draft: () => ObservableStore<ChatMessageDraft>,
    sendDocuments: (documents: readonly PickedMedia[]) => void,
  ) {
    super(false);
    this.#draft = draft;
    this.picker = new MediaPickerStore({
      sources: ['gallery', 'file', 'cameraImage', 'cameraVideo'],
      kinds: ['image', 'video'],
      canAttachMore: () => true,
      attach: (media) => attachMedia(this.#draft(), media),
      detach: (uri) => this.#detach(uri),
      sendDocuments,
    });
  }

  /** For taps on the paper clip. */
  readonly toggle = async (isAllowed: boolean) => {
    logTap('chat_attachment_button');
    if (!isAllowed) {
      const { addingAttachmentRestricted: title, noPermissionToAddAttachments: message } = strings();
      return showRestriction({ title, message });
    }
    if (isFeatureEnabled('chatInputAttachmentEnabled')) return this.publish(!this.value);
    const image = await pickFromGallery('IMAGE');
    if (image) this.attach([image]);
  };

  readonly close = () => this.publish(false);

  readonly attach = (files: readonly PickedMedia[]) => attachMedia(this.#draft(), removeInvalidFiles(files));

  #detach(uri: string) {
    const draft = this.#draft();
    const attachments = draft.value.attachments.filter(({ url }) => url !== uri);
    draft.change({ attachments });
  }
}
