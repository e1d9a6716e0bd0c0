import { shareOrCopy } from '../../../core/overlays/shareOrCopy';
import { withFailureSheet } from '../../../core/overlays/withFailureMessage';
import type { Id } from '../../../core/paging';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { openPersonOfPost } from '../../posts/domain/openFromPost';
import { PostStore } from '../../posts/domain/PostStore';
import type { Comment } from '../domain/comment';
import { commentRights } from '../domain/commentRights';
import { CommentStore } from '../domain/CommentStore';
import { deleteComment } from '../domain/deleteComment';
import { loadLastComments } from '../domain/loadLastComments';
import { openComment } from '../domain/openComment';
import { trackPreviewReply, trackPreviewReplyCancelled, tapPreviewHeart } from '../domain/previewTaps';
import { reportComment } from '../domain/reportComment';
import { writeReply } from './writeReply';
import { showCommentOptions } from './comment/commentSheets';

const maxPreviews = 6;

interface PreviewsViewModel {
  /** Newest first. */
  readonly comments: readonly Comment[];
}

/** Hides a comment while it is being deleted. It reappears if the deletion fails. */
const isVisible = ({ deleted, isBeingDeleted = false }: Comment) => !deleted && !isBeingDeleted;

/** The last comments on a post, as a preview below it in a feed. */
export class PreviewsPresenter extends Presenter<PreviewsViewModel> {
  readonly #postId: Id;
  #ids: readonly Id[] = [];

  constructor(postId: Id) {
    super({ comments: [] });
    this.#postId = postId;
  }

  override start() {
    const comments = locate(CommentStore);
    this.onClose(comments.retain(() => this.#ids));
    this.onClose(comments.subscribe((id) => this.#ids.includes(id) && this.#show()));
  }

  /** Shows no error if loading fails: the post is complete without its comments. */
  readonly load = async () => {
    const result = await loadLastComments(this.#postId, '', maxPreviews);
    if ('failure' in result) return;
    this.#ids = result.value;
    this.#show();
  };

  readonly open = (comment: Comment) => void openComment(this.#post, comment);
  readonly openPerson = (userId: Id) => void openPersonOfPost(this.#post, 'feed', userId);

  /** Shows no error if the like is refused: the heart switches back. */
  readonly like = (comment: Comment) => void tapPreviewHeart(this.#post, comment);
  readonly doubleTap = (comment: Comment) => comment.reactions.mine !== 'like' && this.like(comment);

  readonly reply = async (comment: Comment) => {
    const post = this.#post;
    trackPreviewReply(post, comment);
    if ((await writeReply(post, comment.id)) === 'cancelled') trackPreviewReplyCancelled(post);
  };

  readonly showOptions = (comment: Comment) => {
    const { canDelete, canReport } = commentRights(comment, this.#post);
    void showCommentOptions(comment, {
      reply: () => void this.reply(comment),
      like: () => this.like(comment),
      share: () => void shareOrCopy(comment.text),
      report: canReport ? () => void this.#report(comment) : undefined,
      delete: canDelete ? () => void withFailureSheet(deleteComment(comment.id)) : undefined,
    });
  };

  async #report(comment: Comment) {
    if (await reportComment(this.#post, comment)) await this.load();
  }

  #show() {
    const comments = this.#ids.flatMap((id) => locate(CommentStore).get(id) ?? []);
    this.emitIfNotClosed({ comments: comments.filter(isVisible) });
  }

  get #post() {
    return locate(PostStore).get(this.#postId)!;
  }
}
