import { withFailureSheet } from '../../../core/overlays/withFailureMessage';
import { Presenter } from '../../../core/state/Presenter';
import type { PostList } from '../domain/PostList';

export class PostViewerPresenter extends Presenter<object> {
  readonly #posts: PostList;

  constructor(posts: PostList) {
    super({});
    this.#posts = posts;
  }

  readonly refresh = () => withFailureSheet(this.#posts.refresh());
}
