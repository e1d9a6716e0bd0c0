import type { Data } from '../../data/data.ts';
import { canSeePost, type Post } from '../../data/posts.ts';
import { declareState } from '../../data/declareState.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { pageOf } from '../../graphql/page.ts';

/** The posts that the home feed has returned to each person since it last started over. */
const receivedPosts = declareState(() => new Map<string, Set<string>>());

/** Returns true if feeds may show this post to a person. */
export const mayShowInFeeds = (data: Data, post: Post, personId: string) =>
  post.deletedAt === null && !data.blocks.has(personId, post.authorId) && canSeePost(data, post, personId);

/** The home feed has posts of joined and public circles, and profile posts of followed people. */
const belongsInHomeFeed = (data: Data, post: Post, personId: string) =>
  mayShowInFeeds(data, post, personId) && (post.circleId !== '' || data.follows.has(personId, post.authorId));

/** Returns the newest posts that this person hasn't received yet. After the oldest post, the feed starts over. */
function takeNextPosts(data: Data, personId: string, limit: number): Post[] {
  const receivedIds = receivedPosts(data).get(personId) ?? new Set();
  receivedPosts(data).set(personId, receivedIds);
  const page = new Set<Post>();
  const fillPage = () => {
    for (let i = data.posts.all.length - 1; i >= 0 && page.size < limit; i--) {
      const post = data.posts.all[i]!;
      if (!receivedIds.has(post.id) && belongsInHomeFeed(data, post, personId)) page.add(post);
    }
  };
  fillPage();
  if (page.size < limit) {
    receivedIds.clear();
    fillPage();
  }
  for (const { id } of page) receivedIds.add(id);
  return [...page];
}

export const feeds: Resolvers = {
  queries: {
    getFeed({ limit }: { limit: number }, { data, viewerId }) {
      const posts = takeNextPosts(data, viewerId, limit > 0 ? limit : 10);
      const page = pageOf(posts, { id: '', limit: posts.length, dir: 'forward' });
      return { ...page, pageInfo: { ...page.pageInfo, hasNextPage: posts.length > 0 } };
    },
  },
};
