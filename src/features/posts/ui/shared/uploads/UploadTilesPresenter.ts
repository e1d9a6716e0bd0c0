import { showToast } from '../../../../../core/overlays/showToast';
import type { Id } from '../../../../../core/paging';
import { Presenter } from '../../../../../core/state/Presenter';
import { locate } from '../../../../../dependency_injection/locator';
import { strings } from '../../../../../localization/strings';
import { showInterruptedPost } from '../../../domain/composer/publishPost';
import { PostUploadQueue, type QueuedPost } from '../../../domain/PostUploadQueue';
import { openPostCreatedSheet } from './openPostCreatedSheet';

interface UploadTilesViewModel {
  readonly uploads: readonly QueuedPost[];
}

const publishedTileDuration = 7000;

/** Shows the posts of the upload queue. It removes published posts at once, but their tiles stay for a few seconds. */
export class UploadTilesPresenter extends Presenter<UploadTilesViewModel> {
  readonly #queue = locate(PostUploadQueue);
  readonly #putOnTop: (postId: Id) => void;

  constructor(putOnTop: (postId: Id) => void) {
    super({ uploads: [] });
    this.#putOnTop = putOnTop;
  }

  override start() {
    this.emitIfNotClosed({ uploads: this.#queue.value });
    this.onClose(this.#queue.subscribe((queued) => this.#updateUploads(queued)));
    void showInterruptedPost();
  }

  readonly tap = ({ post, status }: QueuedPost) => {
    if (status.kind === 'failed') this.#queue.retry(post.requestId);
    if (status.kind !== 'success') return;
    this.#remove(post.requestId);
    this.#putOnTop(status.postId);
    void openPostCreatedSheet(status.postId);
  };

  readonly dismiss = ({ post, status }: QueuedPost) =>
    status.kind === 'failed' ? this.#queue.remove(post.requestId) : this.#remove(post.requestId);

  #updateUploads(queued: readonly QueuedPost[]) {
    const previousUploads = this.viewModel.uploads;
    const isQueued = (upload: QueuedPost) =>
      queued.some(({ post }) => post.requestId === upload.post.requestId);
    const publishedUploads = previousUploads.filter(
      (upload) => upload.status.kind === 'success' && !isQueued(upload),
    );
    this.emitIfNotClosed({ uploads: [...publishedUploads, ...queued] });

    const hasNewStatus = ({ post, status }: QueuedPost) =>
      !previousUploads.some(
        (old) => old.post.requestId === post.requestId && old.status.kind === status.kind,
      );
    const changedUploads = queued.filter(hasNewStatus).map(({ post, status }) => ({ ...post, status }));
    for (const { requestId, status } of changedUploads)
      if (status.kind === 'success') this.#removeLater(requestId);
    const failed = changedUploads.find(({ status }) => status.kind === 'failed');
    if (failed?.status.kind === 'failed') showUploadFailedToast(failed.status.failure.type === 'fileTooBig');
  }

  #remove(requestId: Id) {
    this.emitIfNotClosed({
      uploads: this.viewModel.uploads.filter(({ post }) => post.requestId !== requestId),
    });
  }

  #removeLater(requestId: Id) {
    const timer = setTimeout(() => this.#remove(requestId), publishedTileDuration);
    this.onClose(() => clearTimeout(timer));
  }
}

function showUploadFailedToast(isTooBig: boolean) {
  const { fileTooBig, uploadFailed } = strings();
  void showToast({ icon: '☹️', text: isTooBig ? fileTooBig : uploadFailed });
}
