import type { Post } from '../../domain/post';
import type { PostPresenter } from './PostPresenter';

/** A card in the feed, or as large as the screen in the viewer. */
export type PostPlace = 'feed' | 'viewer';

/** What the view of each kind is given. */
export interface PostViewProps {
  readonly post: Post;
  readonly presenter: PostPresenter;
  readonly place: PostPlace;
  readonly topRoom: number;
  readonly onOpen?: () => void;
}
