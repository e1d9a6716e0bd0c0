// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { GraphQLError } from 'graphql';
import { beforeEach, expect, test, vi } from 'vitest';
import { addPost } from '../../../../backend/src/data/posts.ts';
import { Refusal } from '../../../../backend/src/refusal.ts';
import { text } from '../../../../backend/src/sample/posts.ts';
import type { PickedMedia } from '../../../core/files/PickedFile';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { forgetSession, locate, resetLocator } from '../../../dependency_injection/locator';
import { refreshMyProfile } from '../../profiles/domain/loadUser';
import type { ComposedPost, ComposedPostContent } from './composedPost';
import { PostUploadQueue } from './PostUploadQueue';

// Not every back end knows request ids: here, each request creates a post.
vi.mock('../../../../backend/src/graphql/runIdempotently.ts', () => ({
  runIdempotently: (_context: unknown, act: () => unknown) => act(),
}));

const { controls, data } = backend;
let queue: PostUploadQueue;
let made = 0;

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  resetLocator();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  await refreshMyProfile();
  queue = locate(PostUploadQueue);
});

const thought = (words: string): ComposedPost => ({
  requestId: `${words} ${(made += 1)}`,
  circleId: '',
  content: { type: 'TEXT', text: words, color: 'blue' },
});
const kinds = () => queue.value.map(({ status }) => status.kind).join(' ');
const lastTexts = (count: number) =>
  data.posts.all.slice(-count).map(({ content }) => 'text' in content && content.text);

test.each(['retry', 'remove'] as const)('a failed post blocks the next one until %s', async (step) => {
  const before = data.posts.all.length;
  const [first, second] = [thought('first'), thought('second')];
  controls.planResponse('createPost', { refuse: 'Internal' });
  queue.enqueue(first);
  queue.enqueue(second);
  await vi.waitFor(() => expect(kinds()).toBe('failed inProgress'));
  expect(data.posts.all.length).toBe(before);
  queue[step](first.requestId);
  await vi.waitFor(() => expect(kinds()).toBe(''));
  const expected = step === 'retry' ? ['first', 'second'] : ['second'];
  expect(data.posts.all.length - before).toBe(expected.length);
  expect(lastTexts(expected.length)).toEqual(expected);
});

const lost = { loseResponse: true } as const;
const notArrived = { status: 500 } as const;
const incomplete = {
  change: () => {
    throw new GraphQLError('', { path: ['createPost', 'circle', 'name'] });
  },
};
const lateForGateway = {
  change: () => {
    throw new Refusal('DeadlineExceeded', 'context deadline exceeded');
  },
};

test.each([
  ['its response is lost', [lost], [], ['']],
  ['its response is incomplete', [incomplete], [], ['']],
  ['a gateway gives up waiting', [lateForGateway], [], ['']],
  ['the first request fails before it is executed', [notArrived], [], ['failed', '']],
  ['its response is lost and the check for it fails', [lost], [{}, notArrived], ['failed', '']],
])('publishes a post only once if %s', async (_, creations, readings, course) => {
  const post = thought(' again ');
  // An older post with the same text, not to be mistaken for the one sent below.
  addPost(data, { authorId: controls.person('ann').id, content: text('again') });
  const before = data.posts.all.length;
  for (const answer of readings) controls.planResponse('getUserPosts', answer);
  for (const answer of creations) controls.planResponse('createPost', answer);
  queue.enqueue(post);
  for (const [step, kind] of course.entries()) {
    if (step > 0) queue.retry(post.requestId);
    await vi.waitFor(() => expect(kinds()).toBe(kind));
  }
  expect(data.posts.all.length - before).toBe(1);
});

test('deleting the newest post before a retry doesn’t make an older one with the same text pass for the new one', async () => {
  const authorId = controls.person('ann').id;
  addPost(data, { authorId, content: text('once more') });
  const newest = addPost(data, { authorId, content: text('a mistake') });
  const post = thought('once more');
  controls.planResponse('createPost', notArrived);
  queue.enqueue(post);
  await vi.waitFor(() => expect(kinds()).toBe('failed'));
  data.posts.all.splice(data.posts.all.indexOf(newest), 1);
  const before = data.posts.all.length;
  queue.retry(post.requestId);
  await vi.waitFor(() => expect(kinds()).toBe(''));
  expect(data.posts.all.length - before).toBe(1);
});

const source = new Blob([Uint8Array.from([0x89, 0x50, 0x4e, 0x47, 13, 10, 26, 10])]);
const picture: PickedMedia = { name: 'a.png', type: 'image/png', size: 8, source, uri: 'blob:a' };

test.each<ComposedPostContent>([
  { type: 'IMAGE', file: picture, text: ' soup ' },
  { type: 'LINK', url: 'example.org' },
  { type: 'POLL', question: 'soup or salad? ', answers: [picture, picture] },
])('finds the published post after a lost response: $type', async (content) => {
  const before = data.posts.all.length;
  const { id: circleId } = controls.circle('street food');
  controls.planResponse('createPost', lost);
  queue.enqueue({ requestId: content.type, circleId, content });
  await vi.waitFor(() => expect(kinds()).toBe(''));
  expect(data.posts.all.slice(before)).toMatchObject([{ circleId, content: { type: content.type } }]);
});

test.each([
  ['was published', lost, [{}, notArrived]],
  ['wasn’t published', notArrived, []],
])('a picture posted later on another device isn’t taken for one that %s', async (_, creation, readings) => {
  const before = data.posts.all.length;
  const content = { type: 'IMAGE', file: picture, text: '' } as const;
  for (const answer of readings) controls.planResponse('getUserPosts', answer);
  controls.planResponse('createPost', creation);
  queue.enqueue({ requestId: 'picture', circleId: '', content });
  await vi.waitFor(() => expect(kinds()).toBe('failed'));

  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 5 * 60_000 });
  const other = { type: 'IMAGE', url: '/other.png', text: '' } as const;
  addPost(data, { authorId: controls.person('ann').id, content: other });
  const retried = new Promise<string>((resolve) =>
    queue.subscribe(([post]) => post?.status.kind === 'success' && resolve(post.status.postId)),
  );
  queue.retry('picture');
  const postId = await retried;
  vi.useRealTimers();
  const posts = data.posts.all.slice(before);
  expect(posts).toHaveLength(2);
  expect(posts.find(({ id }) => id === postId)?.content).not.toEqual(other);
});

test('signing out discards the posts that are still waiting', async () => {
  const before = data.posts.all.length;
  const held = controls.planResponse('createPost', { hold: true });
  queue.enqueue(thought('first'));
  queue.enqueue(thought('second'));
  await held.arrived;
  forgetSession();
  held.release();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ben'));
  await vi.waitFor(() => expect(data.posts.all.length).toBe(before + 1));
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect([data.posts.all.length - before, locate(PostUploadQueue).value]).toEqual([1, []]);
});

test('finds the published post after a lost response if the device’s clock is an hour late', async () => {
  const before = data.posts.all.length;
  controls.skipTime(60 * 60);
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  controls.planResponse('createPost', lost);
  queue.enqueue(thought('late'));
  await vi.waitFor(() => expect(kinds()).toBe(''));
  expect(data.posts.all).toHaveLength(before + 1);
});
