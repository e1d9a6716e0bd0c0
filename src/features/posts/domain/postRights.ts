import { UserStore } from '../../../core/session/UserStore';
import { useStore } from '../../../core/state/useStore';
import { locate } from '../../../dependency_injection/locator';
import { mayDeleteOthersPosts } from '../../circles/domain/circleRights';
import { useCircle } from '../../circles/domain/CircleStore';
import type { Post } from './post';

/** Users may delete their own posts and those in circles whose posts they manage, and report the posts of others. */
export function usePostRights(post: Post | undefined) {
  const { user } = useStore(locate(UserStore));
  const circle = useCircle(post?.circleId ?? '');
  if (!post || post.deleted) return { canDelete: false, canReport: false };
  const isOwn = post.author.id === user.id;
  return { canDelete: isOwn || mayDeleteOthersPosts(circle), canReport: !isOwn };
}
