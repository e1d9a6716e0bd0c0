/*
 * Lists a person's posts and comments page by page and adds up the reactions to them. Both lists
 * follow one path: find the person, collect what they wrote, sort it, and let pageOf apply a test
 * for what the viewer may see. The counters use the same collections but leave out only deleted
 * content, so they are the same for every viewer. An unknown person is refused in all three
 * queries.
 */
import type { Data } from '../../data/data.ts';
import { canSeePost } from '../../data/posts.ts';
import { countReactions, type Reactions } from '../../data/reactions.ts';
import { countComments } from '../../data/comments.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { requireFound } from '../../refusal.ts';
import { type SortingType, sortPosts } from '../circles/circlePosts.ts';

interface UserPostsQuery {
  userId: string;
  cursor: Cursor;
  sortingType: SortingType;
  returnWithoutCircle?: boolean | null;
}

const postsOf = ({ posts }: Data, personId: string) =>
  posts.all.filter(({ authorId }) => authorId === personId);

/**
 * Returns a new array, so getUserComments can sort it in place without disturbing the stored
 * comments.
 */
const commentsOf = ({ comments }: Data, personId: string) =>
  [...comments.values()].filter(({ authorId }) => authorId === personId);

const isNotDeleted = ({ deletedAt }: { deletedAt: string | null }) => deletedAt === null;

/**
 * An empty list gives 0.
 */
const sumOf = <Item>(items: readonly Item[], count: (item: Item) => number) =>
  items.reduce((sum, item) => sum + count(item), 0);

const likesOf = ({ reactions }: { reactions: Reactions }) => countReactions(reactions)[':heart:'];
const dislikesOf = ({ reactions }: { reactions: Reactions }) => countReactions(reactions)[':thumbsdown:'];

/** A person's posts and comments, and the reactions to them. */
export const profileContent: Resolvers = {
  queries: {
    // Unless returnWithoutCircle is true, posts outside a circle are left out; null, false and a
    // missing value all count as no.
    getUserPosts({ userId, cursor, sortingType, returnWithoutCircle }: UserPostsQuery, { data, viewerId }) {
      const { id } = requireFound(data.people.get(userId), 'user');
      return pageOf(
        sortPosts(data, postsOf(data, id), sortingType),
        cursor,
        (post) =>
          isNotDeleted(post) &&
          (returnWithoutCircle || post.circleId !== '') &&
          canSeePost(data, post, viewerId),
      );
    },

    // A comment has no visibility of its own: it is shown to those who can see its post. The
    // lookup relies on that post still being in the store.
    getUserComments({ userID, cursor }: { userID: string; cursor: Cursor }, { data, viewerId }) {
      const { id } = requireFound(data.people.get(userID), 'user');
      return pageOf(
        commentsOf(data, id).sort((a, b) => Date.parse(b.createdAt) - Date.parse(a.createdAt)),
        cursor,
        (comment) => isNotDeleted(comment) && canSeePost(data, data.posts.get(comment.postId)!, viewerId),
      );
    },

    // `comments` counts what is written under this person's posts, by anyone. commentsLikes and
    // commentsDislikes instead concern comments that this person wrote, under whatever post. A
    // post with two named saves and three anonymous ones adds 5 to `saves`.
    getUserContentCounters({ userId }: { userId: string }, { data }) {
      const { id, views } = requireFound(data.people.get(userId), 'user');
      const posts = postsOf(data, id).filter(isNotDeleted);
      const comments = commentsOf(data, id).filter(isNotDeleted);
      return {
        posts: posts.length,
        views,
        likes: sumOf(posts, likesOf),
        comments: sumOf(posts, (post) => countComments(post.comments)),
        saves: sumOf(posts, ({ saves, anonymousSaves }) => saves.size + anonymousSaves),
        shares: sumOf(posts, ({ shares }) => shares),
        impressions: sumOf(posts, ({ impressions }) => impressions),
        votes: sumOf(posts, ({ votes }) => votes.size),
        dislikes: sumOf(posts, dislikesOf),
        commentsLikes: sumOf(comments, likesOf),
        commentsDislikes: sumOf(comments, dislikesOf),
        commentsImpressions: 0,
      };
    },
  },
};
