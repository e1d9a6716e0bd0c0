import { openComments, openCommentsAt } from '../../../posts/domain/openPost';
import type { Comment } from '../../domain/comment';
import { ThreadPresenter } from './ThreadPresenter';

/** The same for the start of a thread, which leads on to the post's own page. */
export class CardThreadPresenter extends ThreadPresenter {
  override start() {
    super.start();
    void this.loadMore();
  }

  override readonly tap = ({ id, parentId }: Comment) =>
    this.#open((post) => openCommentsAt(post, { id, parentId }));
  readonly openAll = () => this.#open(openComments);

  #open(open: typeof openComments) {
    const { post } = this;
    // Much may have been written there.
    if (post) void open(post).then(this.refresh);
  }
}
