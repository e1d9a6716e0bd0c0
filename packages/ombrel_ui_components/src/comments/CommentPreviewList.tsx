import { StyleSheet } from 'react-native';
import { PlainView } from '../layout/PlainView';
import { AnimatedView } from '../motion/AnimatedView';
import { transition } from '../motion/transition';
import type { PostOverlayTheme } from '../posts/postShapes';
import { CommentRow, type CommentRowActions } from './CommentRow';
import type { CommentSummary } from './commentShapes';

/** Height of a comment with one line of text. */
export const previewHeight = 42;

type Props<C> = CommentRowActions<C> & {
  comments: readonly C[];
  /** Shows only the comments that fit, with one line of text each. Without it, all are shown with two lines. */
  availableHeight?: number;
  overlay?: PostOverlayTheme;
};

/** The latest comments on a post, for use below the post or on top of its picture. */
export function CommentPreviewList<C extends CommentSummary>(props: Props<C>) {
  const { comments, availableHeight, ...rest } = props;
  if (availableHeight === undefined) {
    return comments.map((comment) => (
      <CommentRow key={comment.id} comment={comment} maxLines={2} {...rest} />
    ));
  }
  const count = Math.max(0, Math.min(Math.floor(availableHeight / previewHeight), comments.length));
  return (
    <AnimatedView style={[styles.list, { height: count * previewHeight }]}>
      {comments.slice(0, count).map((comment) => (
        <PlainView key={comment.id} style={styles.row}>
          <CommentRow comment={comment} maxLines={1} {...rest} />
        </PlainView>
      ))}
    </AnimatedView>
  );
}

const heightTransition = transition('height', 150);

const styles = StyleSheet.create({
  list: { overflow: 'hidden', ...heightTransition },
  row: { height: previewHeight, justifyContent: 'center' },
});
