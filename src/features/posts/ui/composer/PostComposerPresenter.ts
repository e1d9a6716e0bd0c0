import type { FriendEntry } from 'ombrel_ui_components/src/people/FriendRow';
import type { PollSide } from 'ombrel_ui_components/src/polls/PollAnswerPane';
import { deleteTemporaryFile } from '../../../../core/device/deleteTemporaryFile';
import { removeInvalidFiles } from '../../../../core/files/removeInvalidFiles';
import type { PickedMedia } from '../../../../core/files/PickedFile';
import { openPage } from '../../../../core/navigation/navigation';
import { preloadPages } from '../../../../core/navigation/pages';
import { showFailureSheet } from '../../../../core/overlays/overlays';
import { showToast } from '../../../../core/overlays/showToast';
import { readClipboardOrShowError } from '../../../../core/overlays/readClipboardOrShowError';
import type { Id } from '../../../../core/paging';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { strings } from '../../../../localization/strings';
import { pickImage } from '../../../media/ui/shared/pickImage';
import { CameraCaptureState } from '../../../media/domain/camera/CameraCaptureState';
import { watermarkAndSavePickedImage } from '../../../media/domain/saving/watermarkAndSavePickedImage';
import { kindOfMedia, enabledPostTypes } from '../../domain/composer/composerKinds';
import { loadLinkMetadata } from '../../domain/composer/loadLinkMetadata';
import { PostDraft } from '../../domain/composer/PostDraft';
import { submitPost } from '../../domain/composer/submitPost';
import { maxMediaMebibytes } from '../../domain/composedPost';
import type { LinkMetadata, PostType } from '../../domain/post';
import type { PeopleInPoll } from './PollEditor';

interface PostComposerViewModel {
  readonly kind: PostType;
  /** The preview of the link in the draft. Without one, the link can't be posted. */
  readonly preview?: LinkMetadata;
  readonly isLinkLoading: boolean;
  readonly people: PeopleInPoll;
  /** How often the user tried to send an incomplete post. The editor shakes each time. */
  readonly shakeCount: number;
}

/** Edits and sends a post. Its content is stored in the draft. */
export class PostComposerPresenter extends Presenter<PostComposerViewModel> {
  readonly draft = locate(PostDraft);
  readonly postTypes = enabledPostTypes();
  /** Shared by pictures and videos, because a second camera might not open while the first one is in use. */
  readonly camera = new CameraCaptureState();
  readonly #circleId: Id;
  #lastPreviewRequest = 0;

  constructor(circleId: Id) {
    const postTypes = enabledPostTypes();
    const draftKind = postTypes.find((kind) => kind === locate(PostDraft).kind);
    const kind = draftKind ?? postTypes.find((type) => type === 'IMAGE') ?? postTypes[0]!;
    super({ kind, isLinkLoading: false, people: {}, shakeCount: 0 });
    this.#circleId = circleId;
  }

  override start() {
    // The device may be offline when the post is finished.
    preloadPages('PostTo', 'UploadMedia');
    const { link } = this.draft.state.value;
    if (link) void this.#loadPreview(link);
    void this.#openMediaPage();
  }

  override close() {
    // If the draft is empty, the composer opens with the camera next time.
    if (this.draft.isEmpty) this.draft.kind = '';
    super.close();
  }

  readonly selectKind = (kind: PostType) => {
    this.draft.kind = kind;
    this.emitIfNotClosed({ kind, shakeCount: 0 });
  };

  readonly pasteLink = async (pasted?: string) => {
    const link = pasted ?? (await readClipboardOrShowError());
    if (link === undefined) return;
    const result = await this.#loadPreview(link);
    if (!result || 'value' in result) return;
    if (result.failure.type === 'invalidLink') void showToast({ icon: '🙈', text: strings().notALink });
    else void showFailureSheet();
  };

  readonly changeLink = () => {
    this.draft.change({ link: '' });
    this.emitIfNotClosed({ preview: undefined });
  };

  readonly pickAnswer = async (side: PollSide) => {
    const picked = await pickImage();
    const [image] = removeInvalidFiles(picked ? [picked] : []);
    if (image && !this.isClosed) this.draft.change({ [side]: image });
  };

  readonly setPollPerson = (side: PollSide, person: FriendEntry) =>
    this.emitIfNotClosed({ people: { ...this.viewModel.people, [side]: person } });

  /** Stores the picture or video in the draft and opens the page to add a caption. */
  readonly acceptMedia = (media: PickedMedia) => {
    // The user may have closed the composer while the camera was still busy.
    if (this.isClosed || removeInvalidFiles([media], maxMediaMebibytes).length === 0)
      return deleteTemporaryFile(media);
    this.draft.change({ media });
    void this.#openMediaPage();
    if (kindOfMedia(media) === 'IMAGE') void watermarkAndSavePickedImage(media);
  };

  readonly send = () => {
    const { kind, isLinkLoading, preview, shakeCount } = this.viewModel;
    if (kind === 'LINK' && isLinkLoading) return;
    const isComplete = (kind !== 'LINK' || preview) && this.draft.compose(kind);
    if (!isComplete) this.emitIfNotClosed({ shakeCount: shakeCount + 1 });
    else submitPost(this.#circleId, kind);
  };

  /** Loads the preview of a link. Returns undefined if another link was pasted before the response arrived. */
  async #loadPreview(link: string) {
    const request = (this.#lastPreviewRequest += 1);
    this.emitIfNotClosed({ isLinkLoading: true, preview: undefined, shakeCount: 0 });
    const result = await loadLinkMetadata(link);
    if (request !== this.#lastPreviewRequest || this.isClosed) return undefined;
    if ('value' in result) this.draft.change({ link });
    this.emitIfNotClosed({ isLinkLoading: false, preview: 'value' in result ? result.value : undefined });
    return result;
  }

  /** Opens the page to add a caption, if the draft contains a picture or video. */
  async #openMediaPage() {
    await this.draft.untilFilesLoaded;
    if (this.isClosed || !this.draft.state.value.media) return;
    void openPage('UploadMedia', { circleId: this.#circleId });
  }
}
