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
  /** The distance between the controls and the bottom edge. */
  bottom?: number;
};

/** A post's video with controls to pause, seek and enter full screen. In full screen, the comments open next to it. */
export function VideoWithControls({ post, video, presenter, bottom, muteButton }: Props) {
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
      fullScreenSide={
        showsComments && <FullScreenVideoComments post={post} onClose={() => setShowsComments(false)} />
      }
    />
  );
}

/** Loaded on demand, because the home feed, the first page, doesn't need this code. */
const FullScreenVideoComments = lazyPage(() => import('./FullScreenVideoComments'));
