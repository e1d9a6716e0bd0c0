import { useDeferredValue, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { CommentPreviewList, previewHeight } from 'ombrel_ui_components/src/comments/CommentPreviewList';
import { CommentsStrip } from 'ombrel_ui_components/src/comments/CommentsStrip';
import { useFeature } from '../../../../core/feature_flags/useFeature';
import { usePresenter } from '../../../../core/state/usePresenter';
import type { Post } from '../../../posts/domain/post';
import { PreviewsPresenter } from '../PreviewsPresenter';

/** The last comments on a post, as many as fit below it. */
export const CommentPreviews = ({ post }: { post: Post }) =>
  post.counters.comments > 0 && <CommentsBelow post={post} />;

/** The last comments on top of a full-screen picture, if the feature is enabled. */
export function CommentsOverPicture({ post }: { post: Post }) {
  const isEnabled = useFeature('postOverlayCommentsEnabled');
  return isEnabled && post.counters.comments > 0 && <CommentsOver post={post} />;
}

function CommentsBelow({ post }: { post: Post }) {
  const previews = useLastComments(post);
  const [availableHeight, setAvailableHeight] = useState(0);
  // Until the comments are loaded, reserve room for their number. With few comments, the post stays centered.
  const count = previews.comments.length || post.counters.comments;
  return (
    <View
      style={[styles.below, { maxHeight: count * previewHeight }]}
      onLayout={({ nativeEvent }) => setAvailableHeight(nativeEvent.layout.height)}
    >
      <CommentPreviewList {...previews} availableHeight={availableHeight} />
    </View>
  );
}

const CommentsOver = ({ post }: { post: Post }) => (
  <PlainView style={styles.over}>
    <CommentsStrip {...useLastComments(post)} />
  </PlainView>
);

function useLastComments({ id, counters }: Post) {
  const [viewModel, presenter] = usePresenter(PreviewsPresenter, id);
  // Comments often load during a swipe, which a deferred render keeps smooth.
  const { comments } = useDeferredValue(viewModel);
  const { load } = presenter;
  // Loads again when the number of comments changes.
  useEffect(() => void load(), [load, counters.comments]);
  return {
    comments,
    onTap: presenter.open,
    onDoubleTap: presenter.doubleTap,
    onLongPress: presenter.showOptions,
    onLike: presenter.like,
    onReply: presenter.reply,
    onAuthorTap: presenter.openPerson,
  };
}

const styles = StyleSheet.create({
  below: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 0,
    marginTop: 12,
    paddingHorizontal: 16,
    overflow: 'hidden',
  },
  over: { maxHeight: 180, paddingHorizontal: 8 },
});
