import { tellBySheet } from '../../../core/overlays/tellFailure';
import { Presenter } from '../../../core/state/Presenter';
import type { PostList } from '../domain/PostList';

export class PostViewerPresenter extends Presenter<object> {
  readonly #posts: PostList;

  constructor(posts: PostList) {
    super({});
    this.#posts = posts;
  }

  readonly refresh = () => tellBySheet(this.#posts.refresh());
}
