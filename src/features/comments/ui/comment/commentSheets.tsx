import { CommentActionSheet } from 'ombrel_ui_components/src/comments/CommentActionSheet';
import { PinnedCommentChangeDialog } from 'ombrel_ui_components/src/comments/PinnedCommentChangeDialog';
import { openSheet } from '../../../../core/overlays/overlays';
import type { Comment } from '../../domain/comment';
import { CommentView } from '../shared/CommentView';

type Action = () => void;

interface CommentOptions {
  readonly reply: Action;
  readonly like: Action;
  // Each of these only where it can be done.
  readonly share?: Action;
  readonly report?: Action;
  readonly delete?: Action;
  readonly pin?: Action;
  readonly unpin?: Action;
}

/** Offers what can be done with a comment, and does the chosen one once the sheet has closed. */
export async function showCommentOptions(comment: Comment, options: CommentOptions) {
  const chosen = await openSheet<Action>((close) => {
    const closingWith = (action: Action | undefined) => action && (() => close(action));
    return (
      <CommentActionSheet
        isLiked={comment.reactions.mine === 'like'}
        onReply={() => close(options.reply)}
        onLike={() => close(options.like)}
        onShare={closingWith(options.share)}
        onReport={closingWith(options.report)}
        onDelete={closingWith(options.delete)}
        onPin={closingWith(options.pin)}
        onUnpin={closingWith(options.unpin)}
        onCancel={() => close()}
      >
        <CommentView comment={comment} />
      </CommentActionSheet>
    );
  });
  chosen?.();
}

/** Asks before another comment takes the place of the pinned one. */
export async function askToReplacePinned(pinned: Comment): Promise<boolean> {
  const isSure = await openSheet<true>((close) => (
    <PinnedCommentChangeDialog onConfirm={() => close(true)} onCancel={() => close()}>
      <CommentView comment={pinned} isPinned />
    </PinnedCommentChangeDialog>
  ));
  return isSure === true;
}
