import { makeDisplayableFailure } from '../../../core/displayableFailure';
import type { OperationFailure } from '../../../core/failure';
import { isOutcomeUnknown } from '../../../core/graphql/GraphQLFailure';
import { showFailureSheet } from '../../../core/overlays/overlays';
import { showToast } from '../../../core/overlays/showToast';
import type { Id } from '../../../core/paging';
import { delay } from '../../../core/delay';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { strings } from '../../../localization/strings';
import { CircleStore } from '../../circles/domain/CircleStore';
import { MediaPickerStore } from '../../media/ui/shared/MediaPickerStore';
import { loadPost } from '../../posts/domain/loadPost';
import { PostStore } from '../../posts/domain/PostStore';
import { commentingDisabledReason } from '../domain/commentRights';
import { CommentDrafts, maxPictures, type CommentDraft } from '../domain/CommentDraft';

interface WriteCommentViewModel {
  /** The open panel below the text. */
  readonly panel: 'pictures' | 'gifs' | 'none';
}

/** Writes one comment. Its text and pictures are in the `CommentDraft`. */
export class WriteCommentPresenter extends Presenter<WriteCommentViewModel> {
  readonly draft: CommentDraft;
  readonly picker = new MediaPickerStore({
    sources: ['gallery', 'cameraImage'],
    kinds: ['image'],
    canAttachMore: () => {
      const canAttach = this.draft.state.value.pictures.length < maxPictures;
      if (!canAttach) showPictureLimit();
      return canAttach;
    },
    attach: (pictures) => {
      if (!this.draft.addPictures(pictures)) showPictureLimit();
    },
    detach: (uri) => this.draft.removePicture(uri),
  });
  readonly #postId: Id;
  readonly #closePage: (isPosted: true) => void;

  constructor(postId: Id, parentId: Id, startsWithPicture: boolean, closePage: (isPosted: true) => void) {
    super({ panel: startsWithPicture ? 'pictures' : 'none' });
    this.draft = locate(CommentDrafts).getDraft(postId, parentId);
    this.#postId = postId;
    this.#closePage = closePage;
  }

  override start() {
    this.draft.sender.prepare();
  }

  readonly togglePanel = (panel: 'pictures' | 'gifs') =>
    this.emitIfNotClosed({ panel: this.viewModel.panel === panel ? 'none' : panel });
  readonly closePanel = () => this.emitIfNotClosed({ panel: 'none' });
  readonly post = () => void this.#post();

  async #post() {
    const { state } = this.draft;
    if (!(await this.picker.waitForAttachments(() => state.value.text)) || state.value.isSending) return;
    const result = await this.draft.send();
    if ('value' in result) {
      if (!this.isClosed) this.#closePage(true);
      return;
    }
    void showFailureSheet(makeDisplayableFailure(await this.#findRefusalReason(result.failure)));
  }

  /** Reloads the post and its circle to find the reason. The post's page then shows it, too. */
  async #findRefusalReason(failure: OperationFailure): Promise<string | undefined> {
    if (isOutcomeUnknown(failure)) return undefined;
    await loadPost(this.#postId);
    const post = locate(PostStore).get(this.#postId);
    const reason = post && commentingDisabledReason(post, locate(CircleStore).get(post.circleId), strings());
    return reason ?? (failure.type === 'permissionDenied' ? strings().commentingDisabled : undefined);
  }
}

function showPictureLimit() {
  void showToast({ text: strings().onlyTwoAttachments, shake: true }, delay(4000));
}
