/*
 * Tests reading, reacting to, saving, voting on, deleting and sharing posts through GraphQL
 * requests. Each test starts its own back end with the sample posts, sends mutations as ann or
 * ben, and then reads the posts back or looks at the stored notifications. Mutations are reduced
 * to an outcome, either 'done' or the kind of refusal. Steps within a test build on each other, so
 * their order matters.
 */
import { expect, test } from 'vitest';
import { postId } from '../../sample/posts.ts';
import type { Backend } from '../../server.ts';
import { outcomeOf } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { somePosts } from './sample/somePosts.ts';

const start = backendStarter();
const startWithPosts = () => start({ scenario: somePosts });

const postSelection = `
  deletedAt
  context { reaction saved pollAnswerId }
  counters { saves shares impressions reactions }
  pollContent { votedAnswer votesTotal answers { id votesCount } }`;

interface PostResponse {
  deletedAt: string | null;
  context: { reaction: string; saved: boolean };
  counters: { saves: number; shares: number; impressions: number; reactions: Record<string, number> };
  pollContent: { votedAnswer: string; votesTotal: number; answers: { id: string; votesCount: number }[] };
}

const getPost = async ({ controls }: Backend, username: string, shortId: string) =>
  (
    await controls.runAs<{ getPost: PostResponse }>(
      username,
      `{ getPost(shortId: "${shortId}") { ${postSelection} } }`,
    )
  ).getPost;

const runMutation = ({ controls }: Backend, username: string, field: string) =>
  outcomeOf(controls.runAs(username, `mutation { ${field} { success } }`));

/**
 * Bypasses GraphQL and covers the notifications of all receivers.
 */
const notifiedActions = ({ data }: Backend) => data.notifications.map(({ action }) => action);

test('reactions and saves count once per person, and only new ones notify the author', async () => {
  const backend = await startWithPosts();
  const id = postId('photo00001');
  const react = (reaction: string) => `reactToPost(postId: "${id}", reaction: "${reaction}")`;
  const save = (saveStatus: boolean) => `savePostStatus(postId: "${id}", saveStatus: ${saveStatus})`;
  // Each row gives a mutation and the state expected after it. Without ann the sample has 3 hearts
  // and 1 thumbs down, so her heart makes 4 and 1, and switching to thumbs down makes 3 and 2.
  // Repeated rows check that doing the same again changes nothing.
  const steps: [field: string, reaction: string, hearts: number, thumbs: number, saves: number][] = [
    [react(':heart:'), ':heart:', 4, 1, 0],
    [react(':heart:'), ':heart:', 4, 1, 0],
    [react(':thumbsdown:'), ':thumbsdown:', 3, 2, 0],
    [`unreactToPost(postId: "${id}")`, '', 3, 1, 0],
    [`unreactToPost(postId: "${id}")`, '', 3, 1, 0],
    [save(true), '', 3, 1, 1],
    [save(true), '', 3, 1, 1],
    [save(false), '', 3, 1, 0],
  ];
  for (const [field, reaction, hearts, thumbs, saves] of steps) {
    expect(await runMutation(backend, 'ann', field)).toBe('done');
    const { context, counters } = await getPost(backend, 'ann', 'photo00001');
    expect([field, context.reaction, counters.reactions, counters.saves]).toEqual([
      field,
      reaction,
      { ':heart:': hearts, ':thumbsdown:': thumbs },
      saves,
    ]);
  }
  // Two for the first heart and the change to thumbs down, one for the first save. Repeats,
  // withdrawn reactions and unsaving add none.
  expect(notifiedActions(backend)).toEqual(['post_reaction', 'post_reaction', 'post_saved']);
  expect(await runMutation(backend, 'ann', react(':tada:'))).toBe('InvalidArgument');
});

test('back ends in the same process don’t share posts', async () => {
  await runMutation(
    await startWithPosts(),
    'ann',
    `reactToPost(postId: "${postId('photo00001')}", reaction: ":heart:")`,
  );
  // Starts a second back end after ann reacted in the first; her reaction would show up here if
  // the sample posts were shared objects.
  const { context } = await getPost(await startWithPosts(), 'ann', 'photo00001');
  expect(context.reaction).toBe('');
});

test('a second vote replaces the first', async () => {
  const backend = await startWithPosts();
  const vote = (variantId: string) =>
    runMutation(
      backend,
      'ann',
      `voteInPoll(data: { postId: "${postId('poll000001')}", variantId: "${variantId}" })`,
    );
  const getPoll = async () => (await getPost(backend, 'ann', 'poll000001')).pollContent;
  const [left, right] = (await getPoll()).answers.map(({ id }) => id) as [string, string];
  // Without ann the votes are 3 and 1. Her vote for the left answer makes 4 and 1, moving it makes
  // 3 and 2, and repeating it changes nothing, so the total stays 5.
  for (const [answer, counts] of [
    [left, [4, 1]],
    [right, [3, 2]],
    [right, [3, 2]],
  ] as const) {
    expect(await vote(answer)).toBe('done');
    const { votedAnswer, votesTotal, answers } = await getPoll();
    expect([votedAnswer, votesTotal, answers.map(({ votesCount }) => votesCount)]).toEqual([
      answer,
      5,
      counts,
    ]);
  }
  expect([await vote(''), await vote('x')]).toEqual(['InvalidArgument', 'InvalidArgument']);
});

test('people can delete their own posts, and others if they manage the circle’s posts: all or none', async () => {
  const backend = await startWithPosts();
  const deletePosts = (username: string, ...shortIds: string[]) =>
    runMutation(backend, username, `deletePosts(data: { ids: ${JSON.stringify(shortIds.map(postId))} })`);
  const isDeleted = async (shortId: string) => (await getPost(backend, 'ann', shortId)).deletedAt !== null;

  // One of the two posts is not ben's to delete, so text000001, which he can delete on its own
  // further down, must survive as well.
  expect(await deletePosts('ben', 'text000001', 'ownpost001')).toBe('PermissionDenied');
  expect(await deletePosts('ann', 'profile001')).toBe('PermissionDenied');
  expect(await isDeleted('text000001')).toBe(false);
  expect(await deletePosts('ben', 'text000001')).toBe('done');
  expect(await deletePosts('ann', 'photo00001', 'ownpost001')).toBe('done');
  // Of the three deleted posts only one brings a notification: authors aren't told about posts
  // that they remove themselves.
  expect(notifiedActions(backend)).toEqual(['post_removed_by_moderator']);
  expect([await isDeleted('text000001'), await isDeleted('photo00001')]).toEqual([true, true]);
  // Deleted posts can still be read for deletedAt, but no longer shared.
  expect(await runMutation(backend, 'ann', `sharePost(postId: "${postId('photo00001')}")`)).toBe(
    'FailedPrecondition',
  );
});

test('only members can access the posts of a private circle', async () => {
  const backend = await startWithPosts();
  const { controls } = backend;
  const circle = controls.circle('street food');
  const readPost = (selector: string) => outcomeOf(controls.runAs('ben', `{ getPost(${selector}) { id } }`));
  circle.visibility = 'PRIVATE';
  expect(await readPost('shortId: "photo00001"')).toBe('done');
  // As a member, ben could still read the post of the private circle; from here on he is an
  // outsider.
  circle.members.delete(controls.person('ben').id);
  // Reading by either id and counting a view are refused alike. Giving both ids at once is an
  // invalid request and fails before any lookup.
  expect([
    await readPost('shortId: "photo00001"'),
    await readPost(`postId: "${postId('photo00001')}"`),
    await readPost('shortId: ""'),
    await readPost('shortId: "photo00001", postId: "x"'),
    await runMutation(backend, 'ben', `viewPost(id: "${postId('photo00001')}")`),
  ]).toEqual(['PermissionDenied', 'PermissionDenied', 'NotFound', 'InvalidArgument', 'PermissionDenied']);
});
