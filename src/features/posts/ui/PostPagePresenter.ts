import { extractGraphQLErrorCode } from '../../../core/graphql/GraphQLFailure';
import type { Id } from '../../../core/paging';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { loadPost } from '../domain/loadPost';
import { countView } from '../domain/postActions';
import { PostStore } from '../domain/PostStore';

interface PostPageViewModel {
  /** Undefined until the post is there: a link names it by another id. */
  readonly postId: Id | undefined;
  /** Why there is nothing to show: the post is no more, or it didn't come. */
  readonly problem: 'gone' | 'notLoaded' | undefined;
}

/** Finds the post that a page was opened for. One that is known already shows at once, and is read anew. */
export class PostPagePresenter extends Presenter<PostPageViewModel> {
  readonly #idOrShortId: Id;

  constructor(idOrShortId: Id) {
    const isKnown = locate(PostStore).get(idOrShortId) !== undefined;
    super({ postId: isKnown ? idOrShortId : undefined, problem: undefined });
    this.#idOrShortId = idOrShortId;
  }

  override start() {
    void this.load();
  }

  readonly load = async () => {
    this.emitIfNotClosed({ problem: undefined });
    const loaded = await loadPost(this.#idOrShortId);
    if ('value' in loaded) {
      // Whoever comes from a feed has seen the post there.
      if (this.viewModel.postId === undefined) void countView(loaded.value);
      this.emitIfNotClosed({ postId: loaded.value });
    } else {
      const isGone = extractGraphQLErrorCode(loaded.failure) === 'NotFound';
      this.emitIfNotClosed({ problem: isGone ? 'gone' : 'notLoaded' });
    }
  };
}
