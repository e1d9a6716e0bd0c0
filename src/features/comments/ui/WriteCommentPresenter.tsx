import { OmbrelToastPill } from 'ombrel_ui_components/src/signs/OmbrelToastPill';
import { pickImages } from '../../../core/device/imagePicker';
import { makeDisplayableFailure } from '../../../core/displayableFailure';
import { leaveOutTooBig } from '../../../core/files/leaveOutTooBig';
import { showFailureSheet, showOverlayToast } from '../../../core/overlays/overlays';
import type { Id } from '../../../core/paging';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { strings } from '../../../localization/strings';
import { loadCircle } from '../../circles/domain/loadCircles';
import { PostStore } from '../../posts/domain/PostStore';
import { CommentDrafts, mostPictures, type CommentDraft } from '../domain/CommentDraft';

/** Writes one comment. What is written lies in its draft. */
export class WriteCommentPresenter extends Presenter<object> {
  readonly draft: CommentDraft;
  readonly #postId: Id;
  readonly #startsWithPicture: boolean;
  readonly #closePage: () => void;

  constructor(postId: Id, parentId: Id, startsWithPicture: boolean, closePage: () => void) {
    super({});
    this.draft = locate(CommentDrafts).of(postId, parentId);
    this.#postId = postId;
    this.#startsWithPicture = startsWithPicture;
    this.#closePage = closePage;
  }

  override start() {
    if (this.#startsWithPicture) this.pickPictures();
  }

  readonly pickPictures = () => void this.#pickPictures();
  readonly post = () => void this.#post();

  async #pickPictures() {
    const room = mostPictures - this.draft.state.value.pictures.length;
    if (room === 0) return tellOfLimit();
    if (!this.draft.addPictures(leaveOutTooBig(await pickImages(room)))) tellOfLimit();
  }

  async #post() {
    const sent = await this.draft.send();
    if ('value' in sent) {
      if (!this.isClosed) this.#closePage();
      return;
    }
    const isDenied = sent.failure.type === 'permissionDenied';
    void showFailureSheet(makeDisplayableFailure(isDenied ? strings().commentingDisabled : undefined));
    const post = locate(PostStore).get(this.#postId);
    // Its page then says so in the place of the comment bar.
    if (isDenied && post) void loadCircle(post.circleId);
  }
}

function tellOfLimit() {
  const seen = new Promise((end) => setTimeout(end, 4000));
  void showOverlayToast(<OmbrelToastPill text={strings().onlyTwoAttachments} shake />, seen);
}
