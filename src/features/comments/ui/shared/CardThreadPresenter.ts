import { openComments } from '../../../posts/domain/openPost';
import type { Comment } from '../../domain/comment';
import { openComment } from '../../domain/openComment';
import { ThreadPresenter } from '../ThreadPresenter';

/** Like `ThreadPresenter`, for a card with the first comments, which leads to the post's page. */
export class CardThreadPresenter extends ThreadPresenter {
  override start() {
    super.start();
    void this.loadMore();
  }

  override readonly tap = (comment: Comment) => this.#refreshAfter(openComment(this.post, comment));
  readonly openAll = () => this.#refreshAfter(openComments(this.post, 'viewer'));

  /** The comments may have changed on the post's page. */
  #refreshAfter(visit: Promise<void>) {
    void visit.then(this.refresh);
  }
}
