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
let thoughtCount = 0;

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  resetLocator();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  await refreshMyProfile();
  queue = locate(PostUploadQueue);
});

const thought = (words: string): ComposedPost => ({
  requestId: `${words} ${(thoughtCount += 1)}`,
  circleId: '',
  content: { type: 'TEXT', text: words, color: 'blue' },
});
const statuses = () => queue.value.map(({ status }) => status.kind).join(' ');
const lastTexts = (count: number) =>
  data.posts.all.slice(-count).map(({ content }) => 'text' in content && content.text);

test.each(['retry', 'remove'] as const)('a failed post blocks the next one until %s', async (action) => {
  const before = data.posts.all.length;
  const [first, second] = [thought('first'), thought('second')];
  controls.planResponse('createPost', { refuse: 'Internal' });
  queue.enqueue(first);
  queue.enqueue(second);
  await vi.waitFor(() => expect(statuses()).toBe('failed inProgress'));
  expect(data.posts.all.length).toBe(before);
  queue[action](first.requestId);
  await vi.waitFor(() => expect(statuses()).toBe(''));
  const expected = action === 'retry' ? ['first', 'second'] : ['second'];
  expect(data.posts.all.length - before).toBe(expected.length);
  expect(lastTexts(expected.length)).toEqual(expected);
});

const lostResponse = { loseResponse: true } as const;
const failedRequest = { status: 500 } as const;
const refusedRequest = { refuse: 'Internal' } as const;
const incompleteResponse = {
  change: () => {
    throw new GraphQLError('', { path: ['createPost', 'circle', 'name'] });
  },
};
const gatewayTimeout = {
  change: () => {
    throw new Refusal('DeadlineExceeded', 'context deadline exceeded');
  },
};

test.each([
  ['its response is lost', [lostResponse], [], ['']],
  ['its response is incomplete', [incompleteResponse], [], ['']],
  ['a gateway times out', [gatewayTimeout], [], ['']],
  ['the first request fails before it is executed', [failedRequest], [], ['failed', '']],
  ['its response is lost and the check for it fails', [lostResponse], [{}, failedRequest], ['failed', '']],
  [
    'its response is lost and the check for it fails, also before a retry',
    [lostResponse],
    [{}, failedRequest, refusedRequest],
    ['failed', 'failed', ''],
  ],
])('publishes a post only once if %s', async (_, createResponses, checkResponses, expectedStatuses) => {
  const post = thought(' again ');
  // An older post with the same text, not to be mistaken for the one sent below.
  addPost(data, { authorId: controls.person('ann').id, content: text('again') });
  const before = data.posts.all.length;
  for (const response of checkResponses) controls.planResponse('getUserPosts', response);
  for (const response of createResponses) controls.planResponse('createPost', response);
  queue.enqueue(post);
  for (const [step, kind] of expectedStatuses.entries()) {
    if (step > 0) queue.retry(post.requestId);
    await vi.waitFor(() => expect(statuses()).toBe(kind));
  }
  expect(data.posts.all.length - before).toBe(1);
});

test('a retry publishes the post even if an older one has the same text and the newest one was deleted', async () => {
  const authorId = controls.person('ann').id;
  addPost(data, { authorId, content: text('once more') });
  const newestPost = addPost(data, { authorId, content: text('a mistake') });
  const post = thought('once more');
  controls.planResponse('createPost', failedRequest);
  queue.enqueue(post);
  await vi.waitFor(() => expect(statuses()).toBe('failed'));
  data.posts.all.splice(data.posts.all.indexOf(newestPost), 1);
  const before = data.posts.all.length;
  queue.retry(post.requestId);
  await vi.waitFor(() => expect(statuses()).toBe(''));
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
  controls.planResponse('createPost', lostResponse);
  queue.enqueue({ requestId: content.type, circleId, content });
  await vi.waitFor(() => expect(statuses()).toBe(''));
  expect(data.posts.all.slice(before)).toMatchObject([{ circleId, content: { type: content.type } }]);
});

test.each([
  ['was published', lostResponse, [{}, failedRequest]],
  ['wasn’t published', failedRequest, []],
])(
  'retrying a picture that %s ignores a picture posted later on another device',
  async (_, createResponse, checkResponses) => {
    const before = data.posts.all.length;
    const content = { type: 'IMAGE', file: picture, text: '' } as const;
    for (const response of checkResponses) controls.planResponse('getUserPosts', response);
    controls.planResponse('createPost', createResponse);
    queue.enqueue({ requestId: 'picture', circleId: '', content });
    await vi.waitFor(() => expect(statuses()).toBe('failed'));

    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 5 * 60_000 });
    const otherPicture = { type: 'IMAGE', url: '/other.png', text: '' } as const;
    addPost(data, { authorId: controls.person('ann').id, content: otherPicture });
    const retriedPostId = new Promise<string>((resolve) =>
      queue.subscribe(([post]) => post?.status.kind === 'success' && resolve(post.status.postId)),
    );
    queue.retry('picture');
    const postId = await retriedPostId;
    vi.useRealTimers();
    const posts = data.posts.all.slice(before);
    expect(posts).toHaveLength(2);
    expect(posts.find(({ id }) => id === postId)?.content).not.toEqual(otherPicture);
  },
);

test('signing out discards the posts that are still waiting', async () => {
  const before = data.posts.all.length;
  const heldRequest = controls.planResponse('createPost', { hold: true });
  queue.enqueue(thought('first'));
  queue.enqueue(thought('second'));
  await heldRequest.arrived;
  forgetSession();
  heldRequest.release();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ben'));
  await vi.waitFor(() => expect(data.posts.all.length).toBe(before + 1));
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect([data.posts.all.length - before, locate(PostUploadQueue).value]).toEqual([1, []]);
});

test('finds the published post after a lost response if the device’s clock is an hour slow', async () => {
  const before = data.posts.all.length;
  controls.skipTime(60 * 60);
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  controls.planResponse('createPost', lostResponse);
  queue.enqueue(thought('late'));
  await vi.waitFor(() => expect(statuses()).toBe(''));
  expect(data.posts.all).toHaveLength(before + 1);
});
