import { frontPageKey } from '../../../core/navigation/navigation';
import { shareOrCopy } from '../../../core/overlays/shareOrCopy';
import { withFailureToast } from '../../../core/overlays/withFailureMessage';
import type { Id } from '../../../core/paging';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { loadPost } from '../../posts/domain/loadPost';
import { PostStore } from '../../posts/domain/PostStore';
import type { Comment, PlaceInThread } from '../domain/comment';
import { commentRights } from '../domain/commentRights';
import { CommentStore } from '../domain/CommentStore';
import { CommentThread } from '../domain/CommentThread';
import { reportComment } from '../domain/reportComment';
import { tapCommentReaction } from '../domain/tapCommentReaction';
import { writeReply } from './writeReply';
import { askToReplacePinned, showCommentOptions } from './comment/commentSheets';

/** Handles the actions on the comments of one thread. */
export class ThreadPresenter extends Presenter<object> {
  readonly thread: CommentThread;
  readonly #postId: Id;

  constructor(postId: Id, initialComment?: PlaceInThread) {
    super({});
    this.#postId = postId;
    this.thread = new CommentThread(postId, initialComment);
  }

  override start() {
    this.onClose(this.thread.open());
  }

  readonly loadMore = () => withFailureToast(this.thread.loadMore());
  readonly refresh = () => Promise.all([loadPost(this.#postId), withFailureToast(this.thread.refresh())]);

  readonly tap = (comment: Comment) => this.toggleReplies(comment);
  readonly toggleReplies = ({ id }: Comment) => this.thread.toggleReplies(id);
  readonly showHiddenReplies = (id: Id) => void withFailureToast(this.thread.showHiddenReplies(id));

  readonly like = (comment: Comment) => void withFailureToast(tapCommentReaction(comment, 'like'));
  readonly dislike = (comment: Comment) => void withFailureToast(tapCommentReaction(comment, 'dislike'));
  readonly doubleTap = (comment: Comment) => comment.reactions.mine !== 'like' && this.like(comment);
  readonly share = ({ text }: Comment) => void shareOrCopy(text);
  readonly reply = ({ id }: Comment) => void writeReply(this.post, id);

  readonly showOptions = (comment: Comment) => {
    const { id, deleted, parentId } = comment;
    const { canDelete, canPin, canReport } = commentRights(comment, this.post);
    const isPinned = this.thread.pinnedId === id;
    void showCommentOptions(comment, {
      report: canReport ? () => void this.#report(comment) : undefined,
      reply: () => this.reply(comment),
      like: () => this.like(comment),
      share: deleted ? undefined : () => this.share(comment),
      delete: canDelete ? () => void withFailureToast(this.thread.delete(id)) : undefined,
      // Only top-level comments can be pinned: replies stay below their parent.
      pin: canPin && !isPinned && !deleted && parentId === '' ? () => void this.#pin(id) : undefined,
      unpin: canPin && isPinned ? () => void withFailureToast(this.thread.unpin(id)) : undefined,
    });
  };

  /** Reloads the thread, as the back end may hide reported comments. An error here would look like a failed report. */
  async #report(comment: Comment) {
    if (await reportComment(this.post, comment)) await this.thread.reloadAfterReport(comment.id);
  }

  async #pin(id: Id) {
    const pageAtTap = frontPageKey();
    await this.thread.refreshPinned();
    const { pinnedId = '' } = this.thread;
    if (pinnedId === id) return;
    const pinnedComment = locate(CommentStore).get(pinnedId);
    // Another page is open now, and the question would cover it.
    if (pinnedComment && (this.isClosed || frontPageKey() !== pageAtTap)) return;
    if (!pinnedComment || (await askToReplacePinned(pinnedComment)))
      await withFailureToast(this.thread.pin(id));
  }

  protected get post() {
    return locate(PostStore).get(this.#postId)!;
  }
}
