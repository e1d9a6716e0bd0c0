/*
 * Checks what a member and a non-member of a private circle see of ben's posts and comments, and
 * that both get the same counters. The test stores content with fixed times, some of it deleted or
 * by somebody else, and then sends one query as each viewer. The lists depend on who asks; the
 * counters do not.
 */
import { expect, test } from 'vitest';
import { addComment } from '../../data/comments.ts';
import { addPost } from '../../data/posts.ts';
import { addSamplePerson, personId } from '../../sample/people.ts';
import { text } from '../../sample/posts.ts';
import { twoMembers } from '../../sample/twoMembers.ts';
import { backendStarter } from '../../testing/backendStarter.ts';

const start = backendStarter();

/**
 * The same person is passed in two variables, because the fields declare their id arguments with
 * different types.
 */
const query = `query ($id: String!, $userID: ID!) {
  getUserPosts(
    userId: $id, sortingType: NEW, cursor: { id: "", limit: 10, dir: forward }, returnWithoutCircle: true
  ) { edges { node { textContent { text } } } }
  getUserComments(userID: $userID, cursor: { id: "", limit: 10, dir: forward }) { edges { node { text } } }
  getUserContentCounters(userId: $userID) { posts comments likes dislikes commentsLikes commentsDislikes }
}`;

interface ContentResponse {
  getUserPosts: { edges: { node: { textContent: { text: string } } }[] };
  getUserComments: { edges: { node: { text: string } }[] };
  getUserContentCounters: Record<string, number>;
}

test('a profile lists posts and comments, newest first, and those in private circles only for members', async () => {
  const { controls, data } = await start({ scenario: twoMembers });
  addSamplePerson(data, 'cleo');
  const circle = controls.circle('street food');
  // With the circle private, cleo, who is not a member, must not see the post in it or the comment
  // under that post.
  circle.visibility = 'PRIVATE';
  const [ann, ben] = [personId('ann'), personId('ben')];
  // Builds times within one hour, so a higher minute is newer: 5 gives 12:05 UTC.
  const atMinute = (minute: number) => new Date(Date.UTC(2026, 0, 1, 12, minute)).toISOString();
  const addBensPost = (words: string, minute: number, fields: object) =>
    addPost(data, { authorId: ben, content: text(words), createdAt: atMinute(minute), ...fields });
  // Reactions without a person behind them are enough for the counters: these five hearts are the
  // 5 in `likes`.
  const profilePost = addBensPost('on my profile', 1, {
    reactions: { byPerson: new Map(), anonymousReactions: { ':heart:': 5 } },
  });
  const circlePost = addBensPost('for members', 2, { circleId: circle.id });
  // Deleted, so it must be missing from both lists of posts and from the post counter.
  addBensPost('regretted', 3, { deletedAt: atMinute(4) });
  const addBensComment = (postId: string, words: string, minute: number, fields: object = {}) =>
    addComment(data, {
      postId,
      parentId: '',
      authorId: ben,
      text: words,
      createdAt: atMinute(minute),
      ...fields,
    });
  addBensComment(circlePost.id, 'a secret', 5, {
    reactions: { byPerson: new Map(), anonymousReactions: { ':thumbsdown:': 2 } },
  });
  // Stored before the comment of minute 6, so the expected order can come only from sorting by
  // time.
  addBensComment(profilePost.id, 'said later', 7);
  addBensComment(profilePost.id, 'said earlier', 6);
  addBensComment(profilePost.id, 'taken back', 8, { deletedAt: atMinute(9) });
  addBensComment(profilePost.id, 'by another', 9, { authorId: ann });

  const contentSeenBy = async (username: string) => {
    const response = await controls.runAs<ContentResponse>(username, query, { id: ben, userID: ben });
    return {
      posts: response.getUserPosts.edges.map(({ node }) => node.textContent.text),
      comments: response.getUserComments.edges.map(({ node }) => node.text),
      counters: response.getUserContentCounters,
    };
  };
  // Two posts remain without the deleted one. The five comments are those under ben's posts,
  // whoever wrote them: one under circlePost and four under profilePost, including the deleted one
  // and ann's. The two dislikes belong to "a secret", which ben wrote.
  const counters = { posts: 2, comments: 5, likes: 5, dislikes: 0, commentsLikes: 0, commentsDislikes: 2 };
  expect(await contentSeenBy('ann')).toEqual({
    posts: ['for members', 'on my profile'],
    comments: ['said later', 'said earlier', 'a secret'],
    counters,
  });
  // The secret comment is hidden along with its post, yet its dislikes still count.
  expect(await contentSeenBy('cleo')).toEqual({
    posts: ['on my profile'],
    comments: ['said later', 'said earlier'],
    counters,
  });
});
