import type { OperationFailure } from '../../../core/failure';
import { createOnce, remembered } from '../../../core/graphql/createOnce';
import type { Id } from '../../../core/paging';
import { UserStore } from '../../../core/session/UserStore';
import { loadIntoStore } from '../../../core/state/loadIntoStore';
import { locate } from '../../../dependency_injection/locator';
import { createComment } from '../data/commentsRepository';
import { CommentStore, putComment } from './CommentStore';
import { loadLastComments } from './loadLastComments';

/** Sends a comment, which is created only once even if responses are lost. */
export class CommentSender {
  readonly #postId: Id;
  readonly #parentId: Id;
  #lastCommentBefore: ReturnType<typeof loadLastComments> | undefined;

  constructor(postId: Id, parentId: Id) {
    this.#postId = postId;
    this.#parentId = parentId;
  }

  /** Loads the last comments while the user is still writing, to save time in `send`. */
  prepare() {
    this.#lastCommentBefore = loadLastComments(this.#postId, this.#parentId, remembered);
  }

  send(text: string, fileIds: readonly Id[]) {
    const [postId, parentId, newestBefore] = [this.#postId, this.#parentId, this.#lastCommentBefore];
    this.#lastCommentBefore = undefined;
    const me = locate(UserStore).value.user.id;
    return createOnce<OperationFailure<string, 'permissionDenied'>>({
      storageKey: `last before the comment on ${postId} ${parentId}`,
      create: () => loadIntoStore(() => createComment(postId, parentId, text, fileIds), putComment),
      loadNewest: (count) => loadLastComments(postId, parentId, count),
      newestBefore,
      isSame: (id) => {
        const comment = locate(CommentStore).get(id);
        const attached = comment?.attachments.map((file) => file.id).join(' ');
        return (
          comment?.author.id === me && comment.text.trim() === text.trim() && attached === fileIds.join(' ')
        );
      },
    });
  }
}
