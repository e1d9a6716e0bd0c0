import { useState, type ComponentProps } from 'react';
import { lazyPage } from '../../../../core/navigation/lazyPage';
import type { Post, VideoPostContent } from '../../domain/post';
import type { PostPresenter } from '../shared/PostPresenter';
import { PostVideo } from '../shared/PostVideo';
import { PostActions } from './PostActions';

type Props = Pick<ComponentProps<typeof PostVideo>, 'muteButton'> & {
  post: Post;
  video: VideoPostContent;
  presenter: PostPresenter;
  /** How far above the lower edge the controls stand. */
  bottom?: number;
};

/** A post's video that one stops, winds and takes to the whole screen. There the comments open beside it. */
export function WatchedVideo({ post, video, presenter, bottom, muteButton }: Props) {
  const [showsComments, setShowsComments] = useState(false);
  return (
    <PostVideo
      video={video}
      fit="contain"
      onDoubleTap={presenter.doubleTap}
      muteButton={muteButton}
      controls={{ bottom }}
      fullScreenActions={
        <PostActions post={post} presenter={presenter} onComments={() => setShowsComments(!showsComments)} />
      }
      fullScreenSide={showsComments && <CommentsBeside post={post} onClose={() => setShowsComments(false)} />}
    />
  );
}

/** The feed, which everybody starts with, needs none of it. */
const CommentsBeside = lazyPage(() => import('./CommentsBeside'));
