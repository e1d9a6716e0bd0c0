import { CommentActionSheet } from 'ombrel_ui_components/src/comments/CommentActionSheet';
import { PinnedCommentChangeDialog } from 'ombrel_ui_components/src/comments/PinnedCommentChangeDialog';
import { openSheet } from '../../../../core/overlays/overlays';
import type { Comment } from '../../domain/comment';
import { CommentView } from '../shared/CommentView';

type Action = () => void;

interface CommentOptions {
  readonly reply: Action;
  readonly like: Action;
  // The following actions are undefined if they aren't available.
  readonly share?: Action;
  readonly report?: Action;
  readonly delete?: Action;
  readonly pin?: Action;
  readonly unpin?: Action;
}

/** Shows the actions for a comment, and runs the chosen one once the sheet has closed. */
export async function showCommentOptions(comment: Comment, options: CommentOptions) {
  const chosenAction = await openSheet<Action>((close) => {
    const closeWith = (action: Action | undefined) => action && (() => close(action));
    return (
      <CommentActionSheet
        isLiked={comment.reactions.mine === 'like'}
        onReply={() => close(options.reply)}
        onLike={() => close(options.like)}
        onShare={closeWith(options.share)}
        onReport={closeWith(options.report)}
        onDelete={closeWith(options.delete)}
        onPin={closeWith(options.pin)}
        onUnpin={closeWith(options.unpin)}
        onCancel={() => close()}
      >
        <CommentView comment={comment} />
      </CommentActionSheet>
    );
  });
  chosenAction?.();
}

export async function askToReplacePinned(pinnedComment: Comment): Promise<boolean> {
  const isSure = await openSheet<true>((close) => (
    <PinnedCommentChangeDialog onConfirm={() => close(true)} onCancel={() => close()}>
      <CommentView comment={pinnedComment} isPinned />
    </PinnedCommentChangeDialog>
  ));
  return isSure === true;
}
