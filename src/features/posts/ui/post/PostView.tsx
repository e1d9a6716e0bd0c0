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
export function PostView({ postId, ...look }: PostLayoutProps & { postId: Id }) {
  const post = usePost(postId);
  return post && <ShownPost key={postId} post={post} {...look} />;
}

const views: Record<PostType, ComponentType<PostViewProps>> = {
  TEXT: TextPostView,
  IMAGE: MediaPostView,
  VIDEO: MediaPostView,
  LINK: LinkPostView,
  POLL: PollPostView,
};

function ShownPost({ post, ...look }: PostLayoutProps & { post: Post }) {
  const [{ hearts }, presenter] = usePresenter(PostPresenter, post.id, look.shownIn);
  const Content = views[post.content.type];
  return (
    <PostTimeView post={post}>
      <Content {...{ post, presenter }} {...look} />
      <PlainView style={styles.over}>
        <OmbrelLikeBurst likes={hearts} />
      </PlainView>
    </PostTimeView>
  );
}

const styles = StyleSheet.create({ over: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
