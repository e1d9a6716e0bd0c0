import type { OperationFailure } from '../../../core/failure';
import { isAnswerLost } from '../../../core/graphql/GraphQLFailure';
import { lookWhenLost } from '../../../core/graphql/lookWhenLost';
import type { Id } from '../../../core/paging';
import { success, successOrNull, type Result } from '../../../core/result';
import { KeptTexts } from '../../../core/session/KeptTexts';
import { UserStore } from '../../../core/session/UserStore';
import { putAnswer } from '../../../core/state/putAnswer';
import { locate } from '../../../dependency_injection/locator';
import { createComment } from '../data/commentsRepository';
import { CommentStore, putComment } from './CommentStore';
import { loadLastComments } from './loadLastComments';

type Sent = Result<OperationFailure<string, 'permissionDenied'>, Id>;

/** More comments than others write between two tries. */
const newest = 40;
const nothing = 'nothing';

/**
 * Creates a comment only once, even if responses are lost. Stores the id of the last comment before the first try, also
 * across app restarts: only a newer comment can be the one that was sent.
 */
export class CommentSending {
  readonly #postId: Id;
  readonly #parentId: Id;
  readonly #kept = locate(KeptTexts);
  readonly #place: string;
  #lastBefore: ReturnType<typeof loadLastComments> | undefined;

  constructor(postId: Id, parentId: Id) {
    this.#postId = postId;
    this.#parentId = parentId;
    this.#place = `last before the comment on ${postId} ${parentId}`;
  }

  /** Loads the last comment while the user is still writing, to save time in `send`. */
  prepare() {
    this.#lastBefore = loadLastComments(this.#postId, this.#parentId, 1);
  }

  async send(text: string, fileIds: readonly Id[]): Promise<Sent> {
    const find = () => this.#find(text, fileIds);
    if (this.#kept.at(this.#place)) {
      const found = await find();
      if ('failure' in found) return found;
      if (found.value) return this.#end(success(found.value));
    } else {
      let last = await this.#lastBefore;
      if (!last || 'failure' in last) last = await loadLastComments(this.#postId, this.#parentId, 1);
      if ('failure' in last && isAnswerLost(last.failure)) return last;
      this.#kept.keep(this.#place, successOrNull(last)?.[0] ?? nothing);
    }
    const request = putAnswer(() => createComment(this.#postId, this.#parentId, text, fileIds), putComment);
    const answer: Sent = await lookWhenLost(request, async () => {
      const id = successOrNull(await find());
      return id ? success(id) : undefined;
    });
    return 'failure' in answer && isAnswerLost(answer.failure) ? answer : this.#end(answer);
  }

  /** The outcome is known, so the next `send` is a new comment. */
  #end(answer: Sent): Sent {
    this.#kept.keep(this.#place, '');
    this.#lastBefore = undefined;
    return answer;
  }

  async #find(text: string, fileIds: readonly Id[]) {
    const loaded = await loadLastComments(this.#postId, this.#parentId, newest);
    if ('failure' in loaded) return loaded;
    const before = loaded.value.indexOf(this.#kept.at(this.#place));
    const since = before < 0 ? loaded.value : loaded.value.slice(0, before);
    const me = locate(UserStore).value.user.id;
    const isSent = (id: Id) => {
      const comment = locate(CommentStore).get(id);
      const attached = comment?.attachments.map((file) => file.id).join(' ');
      return (
        comment?.author.id === me && comment.text.trim() === text.trim() && attached === fileIds.join(' ')
      );
    };
    return success(since.find(isSent));
  }
}
