// @vitest-environment jsdom
import { backend } from '../../../../../tools/testBackend';
import { beforeEach, expect, test, vi } from 'vitest';
import type { PlannedResponse } from '../../../../../backend/src/graphql/Requests.ts';
import type { PickedMedia } from '../../../../core/files/PickedFile';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate, resetLocator } from '../../../../dependency_injection/locator';
import { refreshMyProfile } from '../../../profiles/domain/loadUser';
import { openComposer } from '../openComposer';
import type { PostType } from '../post';
import { PostUploadQueue } from '../PostUploadQueue';
import { PostDraft } from './PostDraft';
import { publishPost, showInterruptedPost } from './publishPost';

// Not every back end knows request ids: here, each request creates a post.
vi.mock('../../../../../backend/src/graphql/runIdempotently.ts', () => ({
  runIdempotently: (_context: unknown, act: () => unknown) => act(),
}));

const { controls, data } = backend;

/** Restarts the app. Saved data is kept. */
async function restartApp() {
  resetLocator();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  await refreshMyProfile();
}
const publish = (kind: PostType = 'TEXT') => publishPost('', kind);
const queueStatuses = () => locate(PostUploadQueue).value.map(({ status }) => status.kind);
/** Loses the response to the next post. `check` is the response to the request that checks whether it was published. */
function loseResponse(check: PlannedResponse) {
  controls.planResponse('createPost', { loseResponse: true });
  // Before a post is sent, the newest ones are loaded, to compare.
  controls.planResponse('getUserPosts', {});
  return controls.planResponse('getUserPosts', check);
}
const photo: PickedMedia = { name: 'a.jpg', type: 'image/jpeg', size: 1, source: '', uri: 'blob:a' };

beforeEach(async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  await restartApp();
  locate(PostDraft).clear();
});

test('publishing a post keeps the drafts of other types', async () => {
  const draft = locate(PostDraft);
  draft.change({ text: 'hello', media: photo, caption: 'my photo' });
  publish();
  await vi.waitFor(() => expect(queueStatuses()).toEqual([]));
  expect(draft.state.value).toMatchObject({ text: '', media: photo, caption: 'my photo' });
  expect(draft.kind).toBe('IMAGE');
});

test('a post whose upload was interrupted by an app restart waits for a retry, and is created only once', async () => {
  const before = data.posts.all.length;
  locate(PostDraft).change({ text: 'hello' });
  const check = loseResponse({ hold: true });
  publish();
  await check.arrived;
  await restartApp();
  controls.requests.cancelPlans();

  await showInterruptedPost();
  expect(queueStatuses()).toEqual(['failed']);
  locate(PostUploadQueue).retry(locate(PostUploadQueue).value[0]!.post.requestId);
  await vi.waitFor(() => expect(queueStatuses()).toEqual([]));
  expect(data.posts.all).toHaveLength(before + 1);
  expect(locate(PostDraft).state.value.text).toBe('');
  await restartApp();
  await showInterruptedPost();
  expect(queueStatuses()).toEqual([]);
});

test('posting a link before retrying a text post causes no duplicate', async () => {
  const before = data.posts.all.length;
  locate(PostDraft).change({ text: 'hello', link: 'https://example.org/' });
  loseResponse({ status: 500 });
  publish();
  await vi.waitFor(() => expect(queueStatuses()).toEqual(['failed']));

  void openComposer();
  publish('LINK');
  await vi.waitFor(() => expect(queueStatuses()).toEqual([]));
  publish();
  await vi.waitFor(() => expect(queueStatuses()).toEqual([]));
  expect(data.posts.all.slice(before).map(({ content }) => content.type)).toEqual(['TEXT', 'LINK']);
});

test('text written during an upload is kept, and a published post can’t be sent a second time', async () => {
  const before = data.posts.all.length;
  const draft = locate(PostDraft);
  draft.change({ text: 'hello' });
  const heldRequest = controls.planResponse('createPost', { hold: true });
  publish();
  await heldRequest.arrived;
  draft.change({ text: 'and' });
  heldRequest.release();
  await vi.waitFor(() => expect(queueStatuses()).toEqual([]));
  expect(draft.state.value.text).toBe('and');

  draft.clear();
  publish();
  expect(queueStatuses()).toEqual([]);
  expect(data.posts.all.slice(before)).toMatchObject([{ content: { text: 'hello' } }]);
});

test('a post corrected after a failure can be sent again from a reopened page', async () => {
  const before = data.posts.all.length;
  locate(PostDraft).change({ text: 'helo' });
  controls.planResponse('createPost', { refuse: 'FailedPrecondition' });
  publish();
  await vi.waitFor(() => expect(queueStatuses()).toEqual(['failed']));
  locate(PostDraft).change({ text: 'hello' });
  publish();
  await vi.waitFor(() => expect(queueStatuses()).toEqual([]));
  expect(data.posts.all.slice(before)).toMatchObject([{ content: { text: 'hello' } }]);
});

test('an interrupted post isn’t restored if the user opens its draft first', async () => {
  locate(PostDraft).change({ text: 'hello' });
  const heldRequest = controls.planResponse('createPost', { hold: true });
  publish();
  await heldRequest.arrived;
  await restartApp();
  const restoring = showInterruptedPost();
  void openComposer();
  await restoring;
  expect(queueStatuses()).toEqual([]);
});
