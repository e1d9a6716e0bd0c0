/*
 * Lists what a person has posted and commented, and totals the reactions to it. Deleted content is
 * dropped as soon as it is collected, so both the lists and the counters work without it. The
 * lists are then narrowed to what the viewer may see, sorted and cut into a page, in that order.
 * The counters skip the check for the viewer and come out the same for everybody.
 */
import type { Data } from '../../data/data.ts';
import { canSeePost } from '../../data/posts.ts';
import { countReactions, type Reactions } from '../../data/reactions.ts';
import { countComments } from '../../data/comments.ts';
import type { Answers } from '../../graphql/answers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { found } from '../../refusal.ts';
import { type Order, sorted } from '../circles/posts.ts';

interface PostsAsked {
  userId: string;
  cursor: Cursor;
  sortingType: Order;
  returnWithoutCircle?: boolean | null;
}

/**
 * The condition on deletedAt belongs here because getUserContentCounters relies on it and filters
 * no further.
 */
const postsOf = ({ posts }: Data, personId: string) =>
  posts.all.filter(({ authorId, deletedAt }) => authorId === personId && deletedAt === null);

const commentsOf = ({ comments }: Data, personId: string) =>
  [...comments.values()].filter(({ authorId, deletedAt }) => authorId === personId && deletedAt === null);

/**
 * Starts from 0, which is also the result for a person without posts or comments.
 */
const sumOf = <Item>(items: readonly Item[], count: (item: Item) => number) =>
  items.reduce((sum, item) => sum + count(item), 0);

const likes = ({ reactions }: { reactions: Reactions }) => countReactions(reactions)[':heart:'];
const dislikes = ({ reactions }: { reactions: Reactions }) => countReactions(reactions)[':thumbsdown:'];

/** What somebody has posted and commented, and how others took it. */
export const writings: Answers = {
  queries: {
    getUserPosts({ userId, cursor, sortingType, returnWithoutCircle }: PostsAsked, { data, viewerId }) {
      const { id } = found(data.people.get(userId), 'user');
      // Filtering before pageOf means that hidden posts take up no room on a page. Posts outside a
      // circle need returnWithoutCircle to be true.
      const shown = postsOf(data, id).filter(
        (post) => (returnWithoutCircle || post.circleId !== '') && canSeePost(data, post, viewerId),
      );
      return pageOf(sorted(data, shown, sortingType), cursor);
    },

    getUserComments({ userID, cursor }: { userID: string; cursor: Cursor }, { data, viewerId }) {
      const { id } = found(data.people.get(userID), 'user');
      const shown = commentsOf(data, id)
        .filter(({ postId }) => {
          const post = data.posts.get(postId);
          // A comment whose post is no longer stored is left out instead of failing the request.
          return post !== undefined && canSeePost(data, post, viewerId);
        })
        .sort((a, b) => Date.parse(b.createdAt) - Date.parse(a.createdAt));
      return pageOf(shown, cursor);
    },

    // Posts and comments are counted from different sides: `comments` adds up what anyone wrote
    // under this person's posts, while commentsLikes and commentsDislikes are reactions to this
    // person's own comments. If somebody has one post with four comments by others and has written
    // none, `comments` is 4 and commentsLikes is 0.
    getUserContentCounters({ userId }: { userId: string }, { data }) {
      const { id, views } = found(data.people.get(userId), 'user');
      const [posts, comments] = [postsOf(data, id), commentsOf(data, id)];
      return {
        posts: posts.length,
        views,
        likes: sumOf(posts, likes),
        comments: sumOf(posts, (post) => countComments(post.comments)),
        saves: sumOf(posts, ({ saves, crowdSaves }) => saves.size + crowdSaves),
        shares: sumOf(posts, ({ shares }) => shares),
        impressions: sumOf(posts, ({ impressions }) => impressions),
        votes: sumOf(posts, ({ votes }) => votes.size),
        dislikes: sumOf(posts, dislikes),
        commentsLikes: sumOf(comments, likes),
        commentsDislikes: sumOf(comments, dislikes),
        commentsImpressions: 0,
      };
    },
  },
};
