/*
 * Resolves the request to delete several posts at once. It looks up all posts as the viewer,
 * checks the right to delete every one, and only then marks them as deleted one by one. Posts stay
 * in the data with a deletedAt time, and each newly marked one leads to a notify call for its
 * author.
 */
import { rightsIn } from '../../data/circles.ts';
import type { Data } from '../../data/data.ts';
import { noParty } from '../../data/notifications.ts';
import { type Post, getReadablePost } from '../../data/posts.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import { Refusal } from '../../refusal.ts';
import type { Services } from '../../services.ts';
import { notificationPartyForCircle } from '../circles/circles.ts';
import { notify } from '../notifications/notifications.ts';
import { notificationPartyForPost } from './posts.ts';

/**
 * A post whose circle isn't found has no managers, so only its author can delete it.
 */
const mayManagePosts = (data: Data, post: Post, personId: string) => {
  const circle = data.circles.get(post.circleId);
  return circle !== undefined && rightsIn(circle, personId).canManagePosts;
};

/** Deletes a post. Notifies its author if another person has removed it. */
export function deletePost(services: Services, post: Post, removerId: string) {
  // Keeps the first deletion time and avoids a second notification, for example when the same id
  // is listed twice.
  if (post.deletedAt !== null) return;
  post.deletedAt = services.data.now();
  const circle = services.data.circles.get(post.circleId);
  notify(services, {
    action: 'post_removed_by_moderator',
    setting: null,
    fromId: removerId,
    receiverId: post.authorId,
    message: `your post was removed from ${circle?.name}`,
    source: circle ? notificationPartyForCircle(circle) : noParty,
    subSource: notificationPartyForPost(post),
  });
}

export const deletingPosts: Resolvers = {
  mutations: {
    deletePosts({ data: { ids } }: { data: { ids: string[] } }, { data, services, viewer }) {
      const posts = ids.map((id) => getReadablePost(data, data.posts.get(id), viewer.id));
      const mayDelete = (post: Post) => post.authorId === viewer.id || mayManagePosts(data, post, viewer.id);
      // Checked before the loop so that one forbidden post leaves the others untouched too.
      if (!posts.every(mayDelete)) throw new Refusal('PermissionDenied', 'not all of these are yours');
      for (const post of posts) deletePost(services, post, viewer.id);
      return done;
    },
  },
};
