import type { Id } from '../../../../../core/paging';
import { Presenter } from '../../../../../core/state/Presenter';
import { locate } from '../../../../../dependency_injection/locator';
import { PostStore } from '../../../domain/PostStore';
import { PostContacts } from '../../share/PostContacts';
import { shareOpenPost } from '../../share/sharePost';

interface PostCreatedViewModel {
  readonly search: string;
}

/** Shares a post that has just been created. */
export class PostCreatedPresenter extends Presenter<PostCreatedViewModel> {
  readonly contacts: PostContacts;
  readonly #postId: Id;

  constructor(postId: Id) {
    super({ search: '' });
    this.#postId = postId;
    this.contacts = new PostContacts(postId, { isWanted: true });
  }

  override start() {
    void this.contacts.look();
    this.untilClosed(this.contacts.list.stopTyping);
  }

  readonly search = (search: string) => {
    this.emitIfNotClosed({ search });
    this.contacts.list.search(search);
  };

  readonly share = () => {
    const post = locate(PostStore).get(this.#postId);
    if (post) void shareOpenPost(post);
  };
}
