import { StyleSheet } from 'react-native';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { PostAuthorRow, PostCircleRow } from 'ombrel_ui_components/src/posts/PostListRow';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import type { Id } from '../../../../../core/paging';
import { currentTime } from '../../../../../core/state/currentTime';
import { usePresenter } from '../../../../../core/state/usePresenter';
import { useStore } from '../../../../../core/state/useStore';
import { messageTimeLabel } from '../../../../../localization/messageTimeLabel';
import { useStrings } from '../../../../../localization/strings';
import { useTimeAgo } from '../../../../../localization/useTimeAgo';
import { useCircle } from '../../../../circles/domain/CircleStore';
import { openCircleDetails } from '../../../../circles/domain/openCircleDetails';
import type { Post } from '../../../domain/post';
import { openPersonOfPost } from '../../../domain/openFromPost';
import type { PostPlace } from '../../../domain/postPlace';
import { usePost } from '../../../domain/PostStore';
import { usePostRights } from '../../../domain/postRights';
import { PostActions } from '../../post/PostActions';
import { showPostOptions } from '../../showPostOptions';
import { PostPresenter } from '../PostPresenter';
import { PostCardContent } from './PostCardContent';

interface Props {
  /** In a circle, a card names the post's author. Elsewhere, it names the post's circle. */
  shownIn: PostPlace;
  onOpen: () => void;
}

export function PostCard({ postId, ...rest }: Props & { postId: Id }) {
  const post = usePost(postId);
  return post && <LoadedPostCard key={postId} post={post} {...rest} />;
}

function LoadedPostCard({ post, shownIn, onOpen }: Props & { post: Post }) {
  const [, presenter] = usePresenter(PostPresenter, post.id, shownIn);
  const { content } = post;
  const caption = content.type === 'IMAGE' || content.type === 'VIDEO' ? content.text : '';
  return (
    <PlainView>
      <OmbrelPressable role="none" onTap={onOpen} pressedStyle={null} style={styles.header}>
        <CardHeader post={post} shownIn={shownIn} />
      </OmbrelPressable>
      {caption !== '' && (
        <OmbrelPressable role="none" onTap={onOpen} pressedStyle={null} style={styles.caption}>
          <OmbrelText variant="semiBold18" numberOfLines={3} style={styles.captionText}>
            {caption}
          </OmbrelText>
        </OmbrelPressable>
      )}
      <PostCardContent content={content} onOpen={onOpen} />
      <PostActions post={post} presenter={presenter} overlay="dark" style={styles.actions} />
    </PlainView>
  );
}

function CardHeader({ post, shownIn }: { post: Post; shownIn: PostPlace }) {
  const circle = useCircle(shownIn === 'circle' ? '' : post.circleId);
  const rights = usePostRights(post);
  const timeAgo = useTimeAgo(post.createdAt);
  const timeLabel = messageTimeLabel(post.createdAt, useStrings(), {
    now: useStore(currentTime),
    isNumeric: true,
  });
  const row = {
    post,
    time: circle ? timeLabel : timeAgo,
    onMore: rights.canDelete || rights.canReport ? () => void showPostOptions(post, rights) : undefined,
  };
  if (circle) {
    return <PostCircleRow {...row} circle={circle} onOpen={() => void openCircleDetails(circle.id)} />;
  }
  const onOpen = shownIn === 'circle' ? () => void openPersonOfPost(post, shownIn) : undefined;
  return <PostAuthorRow {...row} onOpen={onOpen} />;
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: 16, paddingVertical: 8 },
  caption: { paddingTop: 4, paddingBottom: 8, paddingHorizontal: 16 },
  captionText: { lineHeight: 20 },
  actions: { padding: 16 },
});
