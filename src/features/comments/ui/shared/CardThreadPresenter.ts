import { openComments } from '../../../posts/domain/openPost';
import type { Comment } from '../../domain/comment';
import { openComment } from '../../domain/openComment';
import { ThreadPresenter } from '../ThreadPresenter';

/** The same for the start of a thread, which leads on to the post's own page. */
export class CardThreadPresenter extends ThreadPresenter {
  override start() {
    super.start();
    void this.loadMore();
  }

  override readonly tap = (comment: Comment) => this.#refreshAfter(openComment(this.post, comment));
  readonly openAll = () => this.#refreshAfter(openComments(this.post, 'feed'));

  /** Much may have been written there. */
  #refreshAfter(visit: Promise<void>) {
    void visit.then(this.refresh);
  }
}
