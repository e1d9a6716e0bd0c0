import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { OmbrelLikeBurst } from 'ombrel_ui_components/src/animations/OmbrelLikeBurst';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import type { Post, PostType } from '../../domain/post';
import { usePost } from '../../domain/PostStore';
import { LinkPostView } from './LinkPostView';
import { MediaPostView } from './MediaPostView';
import { PollPostView } from './PollPostView';
import { PostPresenter } from '../shared/PostPresenter';
import { PostTimeView } from './PostTimeView';
import type { PostLayoutProps, PostViewProps } from './postViewProps';
import { TextPostView } from './TextPostView';

/** A post of any type with its action buttons. It fills the available height. */
export function PostView({ postId, ...layout }: PostLayoutProps & { postId: Id }) {
  const post = usePost(postId);
  return post && <LoadedPost key={postId} post={post} {...layout} />;
}

const postViews: Record<PostType, ComponentType<PostViewProps>> = {
  TEXT: TextPostView,
  IMAGE: MediaPostView,
  VIDEO: MediaPostView,
  LINK: LinkPostView,
  POLL: PollPostView,
};

function LoadedPost({ post, ...layout }: PostLayoutProps & { post: Post }) {
  const [{ heartCount }, presenter] = usePresenter(PostPresenter, post.id, layout.shownIn);
  const Content = postViews[post.content.type];
  return (
    <PostTimeView post={post}>
      <Content {...{ post, presenter }} {...layout} />
      <PlainView style={styles.overlay}>
        <OmbrelLikeBurst likes={heartCount} />
      </PlainView>
    </PostTimeView>
  );
}

const styles = StyleSheet.create({ overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
