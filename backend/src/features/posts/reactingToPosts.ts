/*
 * Handles reactions, saves, shares and poll votes on posts. Each mutation first gets the post
 * through getUndeletedPost, which refuses deleted posts, and then changes the post's own data in
 * place. Reactions, saves and shares go on to notify the author through one shared helper; voting
 * and withdrawing a reaction or save stay silent.
 */
import type { NotificationKind } from '../../data/notifications.ts';
import { getUndeletedPost, type Post } from '../../data/posts.ts';
import { setReaction } from '../../data/reactions.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { Refusal } from '../../refusal.ts';
import { notify } from '../notifications/notifications.ts';
import { notificationPartyForPost } from './posts.ts';

/** Notifies the author of another person's action on their post. */
function notifyAuthor({ services, viewer }: Context, post: Post, verb: string, kind: NotificationKind) {
  notify(services, {
    ...kind,
    fromId: viewer.id,
    receiverId: post.authorId,
    message: `${viewer.username} ${verb} your post`,
    source: notificationPartyForPost(post),
  });
}

export function savePost(context: Context, post: Post) {
  const { data, viewerId } = context;
  // Saving again keeps the first time and doesn't notify the author twice. Callers have to check
  // access to the post themselves.
  if (post.saves.has(viewerId)) return;
  post.saves.set(viewerId, data.now());
  notifyAuthor(context, post, 'saved', { action: 'post_saved', setting: 'postSaves' });
}

/** Reacting to posts, saving and sharing them, and voting in polls. */
export const reactingToPosts: Resolvers = {
  mutations: {
    reactToPost({ postId, reaction }: { postId: string; reaction: string }, context) {
      const post = getUndeletedPost(context.data, postId, context.viewerId);
      // Sending the same reaction again brings no second notification, while changing from a heart
      // to thumbs down does bring one.
      if (setReaction(post.reactions, context.viewerId, reaction))
        notifyAuthor(context, post, 'reacted to', { action: 'post_reaction', setting: 'likes' });
      return done;
    },

    unreactToPost({ postId }: { postId: string }, { data, viewerId }) {
      setReaction(getUndeletedPost(data, postId, viewerId).reactions, viewerId, undefined);
      return done;
    },

    savePostStatus({ postId, saveStatus }: { postId: string; saveStatus: boolean }, context) {
      const post = getUndeletedPost(context.data, postId, context.viewerId);
      if (saveStatus) savePost(context, post);
      else post.saves.delete(context.viewerId);
      return done;
    },

    sharePost({ postId }: { postId: string }, context) {
      const post = getUndeletedPost(context.data, postId, context.viewerId);
      // Counts every call, so the same person sharing twice adds 2.
      post.shares++;
      notifyAuthor(context, post, 'shared', { action: 'post_shared', setting: 'postShares' });
      return done;
    },

    voteInPoll(
      { data: { postId, variantId } }: { data: { postId: string; variantId: string } },
      { data, viewerId },
    ) {
      const { content, votes } = getUndeletedPost(data, postId, viewerId);
      // Must come before the vote is stored, as the counts in posts.ts would leave out an id that
      // belongs to no answer.
      if (content.type !== 'POLL' || !content.answers.some(({ id }) => id === variantId))
        throw new Refusal('InvalidArgument', 'the post has no such answer');
      // Keyed by person, so a second vote replaces the first.
      votes.set(viewerId, variantId);
      return done;
    },
  },
};
