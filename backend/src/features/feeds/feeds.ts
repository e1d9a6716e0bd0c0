import type { Data } from '../../data/data.ts';
import { canSeePost, type Post } from '../../data/posts.ts';
import { declareState } from '../../data/declareState.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { pageOf } from '../../graphql/page.ts';

/** The posts that the home feed has returned to each person since it last started over. */
const feedRounds = declareState(() => new Map<string, Set<string>>());

/** Returns true if feeds may show this post to a person. */
export const isForFeeds = (data: Data, post: Post, personId: string) =>
  post.deletedAt === null && !data.blocks.has(personId, post.authorId) && canSeePost(data, post, personId);

/** The home feed has posts of joined and public circles, and profile posts of followed people. */
const belongsInFeed = (data: Data, post: Post, personId: string) =>
  isForFeeds(data, post, personId) && (post.circleId !== '' || data.follows.has(personId, post.authorId));

/** Returns the newest posts that this person hasn't received yet. After the oldest post, the feed starts over. */
function nextOfFeed(data: Data, personId: string, limit: number): Post[] {
  const answered = feedRounds(data).get(personId) ?? new Set();
  feedRounds(data).set(personId, answered);
  const page = new Set<Post>();
  const collect = () => {
    for (let i = data.posts.all.length - 1; i >= 0 && page.size < limit; i--) {
      const post = data.posts.all[i]!;
      if (!answered.has(post.id) && belongsInFeed(data, post, personId)) page.add(post);
    }
  };
  collect();
  if (page.size < limit) {
    answered.clear();
    collect();
  }
  for (const { id } of page) answered.add(id);
  return [...page];
}

export const feeds: Resolvers = {
  queries: {
    getFeed({ limit }: { limit: number }, { data, viewerId }) {
      const next = nextOfFeed(data, viewerId, limit > 0 ? limit : 10);
      const page = pageOf(next, { id: '', limit: next.length, dir: 'forward' });
      return { ...page, pageInfo: { ...page.pageInfo, hasNextPage: next.length > 0 } };
    },
  },
};
