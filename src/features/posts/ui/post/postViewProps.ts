import type { Post } from '../../domain/post';
import type { PostPresenter } from '../shared/PostPresenter';

/** How a pager shows its posts. */
export interface PostLook {
  /** A card in the feed, or as large as the screen in the viewer. */
  readonly place: 'feed' | 'viewer';
  /** What lies over the upper edge, such as a top bar. Pictures go on below it, all else begins under it. */
  readonly topRoom: number;
  /** A tap on what the post shows. */
  readonly onOpen?: () => void;
}

/** What the view of each kind is given. */
export interface PostViewProps extends PostLook {
  readonly post: Post;
  readonly presenter: PostPresenter;
}
