import { withFailureToast } from '../../../core/overlays/withFailureMessage';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { PostUploadQueue, type QueuedPost } from '../../posts/domain/PostUploadQueue';
import { HomeFeed } from '../domain/HomeFeed';

export class HomeFeedPresenter extends Presenter<{ readonly isRefreshing: boolean }> {
  readonly feed = locate(HomeFeed);

  constructor() {
    super({ isRefreshing: false });
  }

  override start() {
    this.onClose(this.feed.open());
    this.onClose(locate(PostUploadQueue).subscribe(this.#showFirstPost));
  }

  /** Ignored while a refresh is in flight: each response has new posts, and a superseded one would never be seen. */
  readonly refresh = async () => {
    if (this.viewModel.isRefreshing) return;
    this.emitIfNotClosed({ isRefreshing: true });
    await withFailureToast(this.feed.refresh());
    this.emitIfNotClosed({ isRefreshing: false });
  };

  /** Adds the user's new post to an empty feed, which would otherwise still say that there are no posts. */
  readonly #showFirstPost = (queuedPosts: readonly QueuedPost[]) => {
    const { status, list } = this.feed.rows.value;
    if (status !== 'loaded' || list.items.length > 0) return;
    for (const { status: uploadStatus } of queuedPosts)
      if (uploadStatus.kind === 'success') this.feed.putOnTop(uploadStatus.postId);
  };

  /** Handles a tap on the open tab: shows the first post or, if that is already in view, refreshes the feed. */
  readonly tapTab = () => {
    if (this.feed.indexInView.value > 0) this.feed.setInView(0);
    else void this.refresh();
  };
}
