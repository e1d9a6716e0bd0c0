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

const sentStaysFor = 7000;

/** Follows the upload queue, which drops published posts at once. Their tiles stay visible for a few seconds. */
export class UploadTilesPresenter extends Presenter<UploadTilesViewModel> {
  readonly #queue = locate(PostUploadQueue);
  readonly #putOnTop: (postId: Id) => void;

  constructor(putOnTop: (postId: Id) => void) {
    super({ uploads: [] });
    this.#putOnTop = putOnTop;
  }

  override start() {
    this.emitIfNotClosed({ uploads: this.#queue.value });
    this.onClose(this.#queue.subscribe((queued) => this.#follow(queued)));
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

  #follow(queued: readonly QueuedPost[]) {
    const before = this.viewModel.uploads;
    const isQueued = (upload: QueuedPost) =>
      queued.some(({ post }) => post.requestId === upload.post.requestId);
    const sent = before.filter((upload) => upload.status.kind === 'success' && !isQueued(upload));
    this.emitIfNotClosed({ uploads: [...sent, ...queued] });

    const isNew = ({ post, status }: QueuedPost) =>
      !before.some((old) => old.post.requestId === post.requestId && old.status.kind === status.kind);
    const news = queued.filter(isNew).map(({ post, status }) => ({ ...post, status }));
    for (const { requestId, status } of news) if (status.kind === 'success') this.#removeLater(requestId);
    const failed = news.find(({ status }) => status.kind === 'failed');
    if (failed?.status.kind === 'failed') tellFailed(failed.status.failure.type === 'fileTooBig');
  }

  #remove(requestId: Id) {
    this.emitIfNotClosed({
      uploads: this.viewModel.uploads.filter(({ post }) => post.requestId !== requestId),
    });
  }

  #removeLater(requestId: Id) {
    const timer = setTimeout(() => this.#remove(requestId), sentStaysFor);
    this.onClose(() => clearTimeout(timer));
  }
}

function tellFailed(isTooBig: boolean) {
  const { fileTooBig, uploadFailed } = strings();
  void showToast({ icon: '☹️', text: isTooBig ? fileTooBig : uploadFailed });
}
