import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelLikeBurst } from 'ombrel_ui_components/src/animations/OmbrelLikeBurst';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import type { Post, PostType } from '../../domain/post';
import { usePost } from '../../domain/PostStore';
import { LinkPostView } from './LinkPostView';
import { MediaPostView } from './MediaPostView';
import { PollPostView } from './PollPostView';
import { PostPresenter } from './PostPresenter';
import { PostTimeView } from './PostTimeView';
import type { PostPlace, PostViewProps } from './postViewProps';
import { TextPostView } from './TextPostView';

type Props = {
  postId: Id;
  place: PostPlace;
  /** What lies over the upper edge, such as a top bar. Pictures go on below it, all else begins under it. */
  topRoom?: number;
  /** A tap on what the post shows. */
  onOpen?: () => void;
};

/** A post of any kind with all that can be done with it, as high as the room it is given. */
export function PostView({ postId, ...rest }: Props) {
  const post = usePost(postId);
  return post && <ShownPost key={postId} post={post} {...rest} />;
}

const views: Record<PostType, ComponentType<PostViewProps>> = {
  TEXT: TextPostView,
  IMAGE: MediaPostView,
  VIDEO: MediaPostView,
  LINK: LinkPostView,
  POLL: PollPostView,
};

function ShownPost({ post, topRoom = 0, ...rest }: Omit<Props, 'postId'> & { post: Post }) {
  const [{ hearts }, presenter] = usePresenter(PostPresenter, post.id);
  const Content = views[post.content.type];
  return (
    <PostTimeView post={post}>
      <Content {...{ post, presenter, topRoom }} {...rest} />
      <View style={styles.over}>
        <OmbrelLikeBurst likes={hearts} />
      </View>
    </PostTimeView>
  );
}

const styles = StyleSheet.create({ over: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
