import type { OperationFailure } from '../../../core/failure';
import { createOnce, knownCount } from '../../../core/graphql/createOnce';
import type { Id } from '../../../core/paging';
import { mapSuccess } from '../../../core/result';
import { UserStore } from '../../../core/session/UserStore';
import { loadIntoStore } from '../../../core/state/loadIntoStore';
import { locate } from '../../../dependency_injection/locator';
import { createComment } from '../data/commentsRepository';
import type { Comment } from './comment';
import { CommentStore, putComment } from './CommentStore';
import { loadLastComments } from './loadLastComments';

/** Sends a comment, which is created only once even if responses are lost. */
export class CommentSender {
  readonly #postId: Id;
  readonly #parentId: Id;
  #newestBefore: ReturnType<typeof loadNewest> | undefined;

  constructor(postId: Id, parentId: Id) {
    this.#postId = postId;
    this.#parentId = parentId;
  }

  /** Loads the last comments while the user is still writing, to save time in `send`. */
  prepare() {
    this.#newestBefore = loadNewest(this.#postId, this.#parentId, knownCount);
  }

  send(text: string, fileIds: readonly Id[]) {
    const [postId, parentId, newestBefore] = [this.#postId, this.#parentId, this.#newestBefore];
    this.#newestBefore = undefined;
    const myId = locate(UserStore).value.user.id;
    return createOnce<OperationFailure<string, 'permissionDenied'>, Comment>({
      storageKey: `recent comment on ${postId} ${parentId}`,
      create: () => loadIntoStore(() => createComment(postId, parentId, text, fileIds), putComment),
      loadNewest: (count) => loadNewest(postId, parentId, count),
      newestBefore,
      isSame: (comment) =>
        comment.author.id === myId &&
        comment.text.trim() === text.trim() &&
        comment.attachments.map((file) => file.id).join(' ') === fileIds.join(' '),
    });
  }
}

const loadNewest = (postId: Id, parentId: Id, count: number) =>
  mapSuccess(loadLastComments(postId, parentId, count), (ids) =>
    ids.flatMap((id) => locate(CommentStore).get(id) ?? []),
  );
