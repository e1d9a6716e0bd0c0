/*
 * Adds up how often posts are viewed and how long people look at them or at the app. Numbers for
 * posts are stored in the post, and those for the app in a map by person.
 */
import { getReadablePost } from '../../data/posts.ts';
import { declareState } from '../../data/declareState.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';

/** Milliseconds for which each person had the app in the foreground. */
const appScreenTime = declareState(() => new Map<string, number>());

/** Counts views and screen time. */
export const countingViews: Resolvers = {
  mutations: {
    // Views are not tied to a person, so opening a post twice counts as two.
    viewPost({ id }: { id: string }, { data, viewerId }) {
      getReadablePost(data, data.posts.get(id), viewerId).impressions++;
      return done;
    },

    savePostScreenTime(
      args: { postID: string; duration: number; kind?: 'content' | 'comments' | null },
      { data, viewerId },
    ) {
      // This is the post's own object, so adding to it changes the post. Negative durations add 0.
      const { screenTime } = getReadablePost(data, data.posts.get(args.postID), viewerId);
      screenTime[args.kind ?? 'content'] += Math.max(0, args.duration);
      return done;
    },

    saveAppScreenTime({ request }: { request: { duration: number } }, { data, viewerId }) {
      appScreenTime(data).set(
        viewerId,
        (appScreenTime(data).get(viewerId) ?? 0) + Math.max(0, request.duration),
      );
      return done;
    },
  },
};
