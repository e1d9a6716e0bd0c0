import { UserStore } from '../../../core/session/UserStore';
import { useStore } from '../../../core/state/useStore';
import { locate } from '../../../dependency_injection/locator';
import { mayDeletePosts } from '../../circles/domain/circleRights';
import { useCircle } from '../../circles/domain/CircleStore';
import type { Post } from './post';

/** An own post, or one in a circle whose posts the person looks after. */
export function useCanDeletePost(post: Post | undefined): boolean {
  const { user } = useStore(locate(UserStore));
  const circle = useCircle(post?.circleId ?? '');
  if (!post || post.deleted) return false;
  return post.author.id === user.id || mayDeletePosts(circle);
}
