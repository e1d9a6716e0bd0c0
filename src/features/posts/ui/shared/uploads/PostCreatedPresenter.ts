import type { Id } from '../../../../../core/paging';
import { withFailureSheet } from '../../../../../core/overlays/withFailureMessage';
import { Presenter } from '../../../../../core/state/Presenter';
import { locate } from '../../../../../dependency_injection/locator';
import type { ContactInvites } from '../../../../profiles/ui/shared/ContactInvites';
import { PostStore } from '../../../domain/PostStore';
import { contactsForPost } from '../../share/contactsForPost';
import { shareLinkOf } from '../../share/sharePost';

/** Shares a newly published post. */
export class PostCreatedPresenter extends Presenter<object> {
  readonly contacts: ContactInvites;
  readonly #postId: Id;

  constructor(postId: Id) {
    super({});
    this.#postId = postId;
    this.contacts = contactsForPost(postId, { shouldUploadContacts: true });
  }

  override start() {
    void this.contacts.checkAccess();
  }

  readonly share = () => {
    const post = locate(PostStore).get(this.#postId);
    if (post) void withFailureSheet(shareLinkOf(post));
  };
}
