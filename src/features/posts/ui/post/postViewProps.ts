import type { Post } from '../../domain/post';
import type { PostPresenter } from '../shared/PostPresenter';

/** How a pager shows its posts. */
export interface PostLayoutProps {
  /** Posts are cards in the feed, and fill the screen in the viewer. */
  readonly shownIn: 'feed' | 'viewer';
  /** The height covered at the top, such as by a bar. Full-screen pictures extend behind it, all else starts below. */
  readonly topInset: number;
  /** Called when the user taps the post's content. */
  readonly onOpen?: () => void;
}

/** The props of the views for the different post types. */
export interface PostViewProps extends PostLayoutProps {
  readonly post: Post;
  readonly presenter: PostPresenter;
}
