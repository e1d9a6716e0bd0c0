import { problemOf, type Problem } from '../../../core/graphql/problemOf';
import type { Id } from '../../../core/paging';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { loadPost } from '../domain/loadPost';
import { viewPost } from '../domain/viewPost';
import { PostStore } from '../domain/PostStore';

interface PostPageViewModel {
  /** Undefined until the post has loaded, because a link contains only its short id. */
  readonly postId: Id | undefined;
  readonly problem: Problem | undefined;
}

/** Loads the post of a page. A post that is already in the store is shown at once and reloaded. */
export class PostPagePresenter extends Presenter<PostPageViewModel> {
  readonly #idOrShortId: Id;
  #isViewCounted: boolean;

  /** `isViewCounted`: the user comes from the post itself, where this view was already counted. */
  constructor(idOrShortId: Id, isViewCounted = false) {
    const isKnown = locate(PostStore).get(idOrShortId) !== undefined;
    super({ postId: isKnown ? idOrShortId : undefined, problem: undefined });
    this.#idOrShortId = idOrShortId;
    this.#isViewCounted = isViewCounted;
  }

  override start() {
    void this.load();
  }

  readonly load = async () => {
    this.emitIfNotClosed({ problem: undefined });
    const result = await loadPost(this.#idOrShortId);
    if ('value' in result) {
      this.emitIfNotClosed({ postId: result.value });
      if (!this.#isViewCounted) void viewPost(result.value);
      this.#isViewCounted = true;
    } else {
      this.emitIfNotClosed({ problem: problemOf(result.failure) });
    }
  };
}
