import { pickVideo } from '../../../../core/device/imagePicker';
import { waitUntilFilesPicked } from '../../../../core/device/isPickingFiles';
import { removeInvalidFiles } from '../../../../core/files/removeInvalidFiles';
import { openPage } from '../../../../core/navigation/navigation';
import type { Id } from '../../../../core/paging';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { requestGalleryAccess } from '../../../media/ui/shared/pickFromGallery';
import { kindOfMedia } from '../../domain/composer/composerKinds';
import { maxMediaMebibytes } from '../../domain/composedPost';
import { PostDraft } from '../../domain/composer/PostDraft';
import { submitPost } from '../../domain/composer/submitPost';

/** Posts the picture or video in the draft, with its caption. */
export class UploadMediaPresenter extends Presenter<object> {
  readonly draft = locate(PostDraft);
  readonly #circleId: Id;

  constructor(circleId: Id) {
    super({});
    this.#circleId = circleId;
  }

  readonly post = async () => {
    await waitUntilFilesPicked();
    const { media } = this.draft.state.value;
    if (media && !this.isClosed) submitPost(this.#circleId, kindOfMedia(media));
  };

  /** Replaces the picture or video, and keeps the caption. */
  readonly replace = async () => {
    const { media: currentMedia } = this.draft.state.value;
    const picked =
      currentMedia && kindOfMedia(currentMedia) === 'VIDEO'
        ? (await pickVideo())[0]
        : await this.#chooseImage();
    const [media] = removeInvalidFiles(picked ? [picked] : [], maxMediaMebibytes);
    if (media && !this.isClosed) this.draft.change({ media });
  };

  async #chooseImage() {
    return (await requestGalleryAccess()) ? openPage('ChooseMedia') : undefined;
  }
}
