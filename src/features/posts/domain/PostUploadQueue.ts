import { showLocalFileWhileLoading } from 'ombrel_ui_components/src/images/localFiles';
import { deleteTemporaryFile } from '../../../core/device/deleteTemporaryFile';
import { OperationFailure } from '../../../core/failure';
import type { Id } from '../../../core/paging';
import { ObservableStore } from '../../../core/state/ObservableStore';
import { locate } from '../../../dependency_injection/locator';
import { filesOf, type ComposedPost } from './composedPost';
import { PostStore } from './PostStore';
import { sendPost } from './sendPost';

export interface QueuedPost {
  readonly post: ComposedPost;
  readonly status:
    | { readonly kind: 'inProgress'; readonly progress: number }
    | { readonly kind: 'failed'; readonly failure: OperationFailure<string, 'fileTooBig'> }
    | { readonly kind: 'success'; readonly postId: Id };
}

/** Milliseconds before the local files of a published post are deleted. Until then, views may still show them. */
const fileCleanupDelay = 20_000;

const startingStatus = { kind: 'inProgress', progress: 0 } as const;

/** Uploads posts one at a time. A failed post blocks the ones behind it until it is retried or removed. */
export class PostUploadQueue extends ObservableStore<readonly QueuedPost[]> {
  #isBusy = false;

  constructor() {
    super([]);
  }

  enqueue(post: ComposedPost) {
    this.publish([...this.value, { post, status: startingStatus }]);
    void this.#processNext();
  }

  /** Adds a post whose upload was interrupted when the app closed. Shown as failed, because it may not have arrived. */
  addInterrupted(post: ComposedPost) {
    const failure = new OperationFailure<string, never>('CreatePostFailure');
    this.publish([...this.value, { post, status: { kind: 'failed', failure } }]);
  }

  retry(requestId: Id) {
    this.#setStatus(requestId, startingStatus);
    void this.#processNext();
  }

  remove(requestId: Id) {
    this.publish(this.value.filter(({ post }) => post.requestId !== requestId));
    void this.#processNext();
  }

  /** Removes failed posts. Called when the user continues with the draft, which still contains them. */
  dropFailed() {
    for (const { post, status } of this.value) if (status.kind === 'failed') this.remove(post.requestId);
  }

  async #processNext() {
    const [next] = this.value;
    if (this.#isBusy || next?.status.kind !== 'inProgress') return;
    this.#isBusy = true;
    const { requestId } = next.post;
    const result = await sendPost(next.post, (progress) =>
      this.#setStatus(requestId, { kind: 'inProgress', progress }),
    );
    this.#isBusy = false;
    if ('failure' in result) return this.#setStatus(requestId, { kind: 'failed', failure: result.failure });
    showLocalPictures(next.post, result.value);
    this.#setStatus(requestId, { kind: 'success', postId: result.value });
    setTimeout(() => filesOf(next.post.content).forEach(deleteTemporaryFile), fileCleanupDelay);
    this.remove(requestId);
  }

  #setStatus(requestId: Id, status: QueuedPost['status']) {
    this.publish(
      this.value.map((queued) => (queued.post.requestId === requestId ? { ...queued, status } : queued)),
    );
  }
}

/** Keeps the pictures of a published post visible while their stored copies load. */
function showLocalPictures(composed: ComposedPost, postId: Id) {
  const content = locate(PostStore).get(postId)?.content;
  const files = filesOf(composed.content);
  if (content?.type === 'IMAGE') showLocalFileWhileLoading(content.url, files[0]!.uri);
  if (content?.type === 'POLL')
    content.answers.forEach(({ imageUrl }, i) => showLocalFileWhileLoading(imageUrl, files[i]!.uri));
}
