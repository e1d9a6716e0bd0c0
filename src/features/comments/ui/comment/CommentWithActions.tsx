import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import type { ImageName } from 'ombrel_ui_components/src/assets/images';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import type { Comment } from '../../domain/comment';
import { useCommentAuthorName } from '../../domain/CommentStore';
import { avatarSize, CommentView } from '../shared/CommentView';
import { CommentVotes, enlargedTouchArea } from './CommentVotes';
import type { ThreadPresenter } from '../ThreadPresenter';

interface Props {
  comment: Comment;
  presenter: ThreadPresenter;
  /** The author of the post. */
  creatorId: Id;
  isPinned: boolean;
  hasReplies: boolean;
}

export function CommentWithActions({ comment, presenter, creatorId, isPinned, hasReplies }: Props) {
  const actions = useActions(comment, presenter);
  const texts = useStrings();
  const parentAuthor = useCommentAuthorName(comment.parentId);
  return (
    <OmbrelPressable
      role="none"
      onTap={actions.tap}
      onDoubleTap={actions.doubleTap}
      onLongPress={actions.showOptions}
      pressedStyle={null}
      style={comment.isBeingDeleted && styles.beingDeleted}
    >
      <CommentView
        comment={comment}
        isCreator={comment.author.id === creatorId}
        isPinned={isPinned}
        parentAuthor={parentAuthor === '' ? texts.commentDeleted : parentAuthor && `@${parentAuthor}`}
        options={
          // Only the icon changes during a deletion, because the button may have the focus.
          <OmbrelPressable
            label={texts.moreOptionsLabel}
            busy={comment.isBeingDeleted}
            onTap={actions.showOptions}
            style={enlargedTouchArea}
          >
            {comment.isBeingDeleted ? (
              <OmbrelLoader size={20} />
            ) : (
              <OmbrelImageAsset name="assets/images/options.webp" width={20} color={colors.blueGrey[600]} />
            )}
          </OmbrelPressable>
        }
      >
        <PlainView style={styles.actions}>
          <CommentVotes reactions={comment.reactions} onLike={actions.like} onDislike={actions.dislike} />
          {!comment.deleted && (
            <Action icon="assets/images/send_outlined.webp" label={texts.share} onTap={actions.share} />
          )}
          <Action icon="assets/images/comment_reply.webp" label={texts.reply} onTap={actions.reply} />
        </PlainView>
      </CommentView>
      {hasReplies && (
        <OmbrelPressable label={texts.hideRepliesLabel} onTap={actions.toggleReplies} style={styles.fold}>
          <OmbrelImageAsset
            name="assets/images/comment_replies_minus.webp"
            width={16}
            style={styles.foldIcon}
          />
        </OmbrelPressable>
      )}
    </OmbrelPressable>
  );
}

/**
 * Returns functions that stay the same when the list reuses the row for another comment. So the buttons, which are half
 * of a row, don't re-render.
 */
function useActions(comment: Comment, presenter: ThreadPresenter) {
  const currentComment = useRef(comment);
  useLayoutEffect(() => {
    currentComment.current = comment;
  }, [comment]);
  const [actions] = useState(() => ({
    tap: () => presenter.tap(currentComment.current),
    doubleTap: () => presenter.doubleTap(currentComment.current),
    showOptions: () => presenter.showOptions(currentComment.current),
    like: () => presenter.like(currentComment.current),
    dislike: () => presenter.dislike(currentComment.current),
    share: () => presenter.share(currentComment.current),
    reply: () => presenter.reply(currentComment.current),
    toggleReplies: () => presenter.toggleReplies(currentComment.current),
  }));
  return actions;
}

function Action({ icon, label, onTap }: { icon: ImageName; label: string; onTap: () => void }) {
  return (
    <OmbrelPressable onTap={onTap} style={styles.action}>
      <OmbrelImageAsset name={icon} width={16} color={colors.blueGrey[600]} />
      <OmbrelText variant="regular12" color={colors.blueGrey[600]}>
        {label}
      </OmbrelText>
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  beingDeleted: { opacity: 0.5 },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 16,
    rowGap: 8,
    minHeight: 26,
  },
  action: { flexDirection: 'row', alignItems: 'center', gap: 4, ...enlargedTouchArea },
  fold: { position: 'absolute', left: (avatarSize - 44) / 2, bottom: -10, padding: 14 },
  foldIcon: { backgroundColor: colors.grey[100], borderRadius: 8 },
});
