/*
 * Counts views of posts and adds up screen time, per post for its content or comments and per
 * person for the whole app. Both post mutations go through postFor with the viewer before they
 * change anything.
 */
import { postFor } from '../../data/posts.ts';
import { remember } from '../../data/remember.ts';
import { type Answers, done } from '../../graphql/answers.ts';

/** Milliseconds for which each person had the app in the foreground. */
const appTime = remember(() => new Map<string, number>());

/** Counts views and screen time. */
export const watching: Answers = {
  mutations: {
    viewPost({ id }: { id: string }, { data, viewerId }) {
      postFor(data, data.posts.get(id), viewerId).impressions++;
      return done;
    },

    savePostScreenTime(
      args: { postID: string; duration: number; kind?: 'content' | 'comments' | null },
      { data, viewerId },
    ) {
      const { screenTime } = postFor(data, data.posts.get(args.postID), viewerId);
      // Without a kind the time goes to the content. Negative durations count as 0, so they can't
      // shrink the total.
      screenTime[args.kind ?? 'content'] += Math.max(0, args.duration);
      return done;
    },

    saveAppScreenTime({ request }: { request: { duration: number } }, { data, viewerId }) {
      appTime(data).set(viewerId, (appTime(data).get(viewerId) ?? 0) + Math.max(0, request.duration));
      return done;
    },
  },
};
