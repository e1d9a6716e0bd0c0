import { expect, test } from 'vitest';
import { addComment } from '../../data/comments.ts';
import { addPost } from '../../data/posts.ts';
import { addSamplePerson, personId } from '../../sample/people.ts';
import { text } from '../../sample/posts.ts';
import { twoMembers } from '../../sample/twoMembers.ts';
import { backendStarter } from '../../testing/backendStarter.ts';

const start = backendStarter();

const question = `query ($id: String!, $userID: ID!) {
  getUserPosts(
    userId: $id, sortingType: NEW, cursor: { id: "", limit: 10, dir: forward }, returnWithoutCircle: true
  ) { edges { node { textContent { text } } } }
  getUserComments(userID: $userID, cursor: { id: "", limit: 10, dir: forward }) { edges { node { text } } }
  getUserContentCounters(userId: $userID) { posts comments likes dislikes commentsLikes commentsDislikes }
}`;

interface Answer {
  getUserPosts: { edges: { node: { textContent: { text: string } } }[] };
  getUserComments: { edges: { node: { text: string } }[] };
  getUserContentCounters: Record<string, number>;
}

test('a profile lists posts and comments, newest first, and those in private circles only for members', async () => {
  const { controls, data } = await start({ scenario: twoMembers });
  addSamplePerson(data, 'cleo');
  const circle = controls.circle('street food');
  circle.visibility = 'PRIVATE';
  const [ann, ben] = [personId('ann'), personId('ben')];
  const at = (minute: number) => new Date(Date.UTC(2026, 0, 1, 12, minute)).toISOString();
  const post = (words: string, minute: number, more: object) =>
    addPost(data, { authorId: ben, content: text(words), createdAt: at(minute), ...more });
  const open = post('on my profile', 1, {
    reactions: { by: new Map(), anonymousReactions: { ':heart:': 5 } },
  });
  const secret = post('for members', 2, { circleId: circle.id });
  post('regretted', 3, { deletedAt: at(4) });
  const say = (postId: string, words: string, minute: number, more: object = {}) =>
    addComment(data, { postId, parentId: '', authorId: ben, text: words, createdAt: at(minute), ...more });
  say(secret.id, 'a secret', 5, { reactions: { by: new Map(), anonymousReactions: { ':thumbsdown:': 2 } } });
  say(open.id, 'said later', 7);
  say(open.id, 'said earlier', 6);
  say(open.id, 'taken back', 8, { deletedAt: at(9) });
  say(open.id, 'by another', 9, { authorId: ann });

  const seenBy = async (username: string) => {
    const answer = await controls.ask<Answer>(username, question, { id: ben, userID: ben });
    return {
      posts: answer.getUserPosts.edges.map(({ node }) => node.textContent.text),
      comments: answer.getUserComments.edges.map(({ node }) => node.text),
      counters: answer.getUserContentCounters,
    };
  };
  const counters = { posts: 2, comments: 5, likes: 5, dislikes: 0, commentsLikes: 0, commentsDislikes: 2 };
  expect(await seenBy('ann')).toEqual({
    posts: ['for members', 'on my profile'],
    comments: ['said later', 'said earlier', 'a secret'],
    counters,
  });
  expect(await seenBy('cleo')).toEqual({
    posts: ['on my profile'],
    comments: ['said later', 'said earlier'],
    counters,
  });
});
