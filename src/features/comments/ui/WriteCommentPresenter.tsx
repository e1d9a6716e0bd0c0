import { OmbrelToastPill } from 'ombrel_ui_components/src/signs/OmbrelToastPill';
import { pickImages } from '../../../core/device/imagePicker';
import { makeDisplayableFailure } from '../../../core/displayableFailure';
import type { OperationFailure } from '../../../core/failure';
import { leaveOutTooBig } from '../../../core/files/leaveOutTooBig';
import { isAnswerLost } from '../../../core/graphql/GraphQLFailure';
import { showFailureSheet, showOverlayToast } from '../../../core/overlays/overlays';
import type { Id } from '../../../core/paging';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { strings } from '../../../localization/strings';
import { CircleStore } from '../../circles/domain/CircleStore';
import { loadPost } from '../../posts/domain/loadPost';
import { PostStore } from '../../posts/domain/PostStore';
import { whyNoCommenting } from '../domain/commentRights';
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
    this.draft.sending.prepare();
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
    if (this.draft.state.value.isSending) return;
    const sent = await this.draft.send();
    if ('value' in sent) {
      if (!this.isClosed) this.#closePage();
      return;
    }
    void showFailureSheet(makeDisplayableFailure(await this.#whyRefused(sent.failure)));
  }

  /** Reads the post and its circle anew. Their page then says the same in the place of the comment bar. */
  async #whyRefused(failure: OperationFailure): Promise<string | undefined> {
    if (isAnswerLost(failure)) return undefined;
    await loadPost(this.#postId);
    const post = locate(PostStore).get(this.#postId);
    const reason = post && whyNoCommenting(post, locate(CircleStore).get(post.circleId), strings());
    return reason ?? (failure.type === 'permissionDenied' ? strings().commentingDisabled : undefined);
  }
}

function tellOfLimit() {
  const seen = new Promise((end) => setTimeout(end, 4000));
  void showOverlayToast(<OmbrelToastPill text={strings().onlyTwoAttachments} shake />, seen);
}
