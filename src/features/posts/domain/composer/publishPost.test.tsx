// @vitest-environment jsdom
import { backend } from '../../../../../tools/testBackend';
import { beforeEach, expect, test, vi } from 'vitest';
import type { PickedMedia } from '../../../../core/files/PickedFile';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate, resetLocator } from '../../../../dependency_injection/locator';
import { openComposer } from '../openComposer';
import type { PostType } from '../post';
import { PostUploadQueue } from '../PostUploadQueue';
import { PostDraft } from './PostDraft';
import { publishPost, showInterruptedPost } from './publishPost';

const { controls, data } = backend;

/** As after a reload: what was kept is still there. */
async function start() {
  resetLocator();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
}
const send = (kind: PostType = 'TEXT') => publishPost('', kind);
const waiting = () => locate(PostUploadQueue).value.map(({ status }) => status.kind);
const photo: PickedMedia = { name: 'a.jpg', type: 'image/jpeg', size: 1, source: '', uri: 'blob:a' };

beforeEach(async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  await start();
  locate(PostDraft).clear();
});

test('a post that stands leaves what was begun of another kind', async () => {
  const draft = locate(PostDraft);
  draft.change({ text: 'hello', media: photo, caption: 'my photo' });
  send();
  await vi.waitFor(() => expect(waiting()).toEqual([]));
  expect(draft.state.value).toMatchObject({ text: '', media: photo, caption: 'my photo' });
  expect(draft.kind).toBe('IMAGE');
});

test('a post whose upload ended with the app waits for a tap, and stands there once', async () => {
  const before = data.posts.all.length;
  locate(PostDraft).change({ text: 'hello' });
  controls.next('createPost', { loseAnswer: true, times: 9 });
  send();
  await vi.waitFor(() => expect(data.posts.all).toHaveLength(before + 1));
  await start();
  controls.requests.endPlans();

  await showInterruptedPost();
  expect(waiting()).toEqual(['failed']);
  locate(PostUploadQueue).retry(locate(PostUploadQueue).value[0]!.post.requestId);
  await vi.waitFor(() => expect(waiting()).toEqual([]));
  expect(data.posts.all).toHaveLength(before + 1);
  expect(locate(PostDraft).state.value.text).toBe('');
  await start();
  await showInterruptedPost();
  expect(waiting()).toEqual([]);
});

test('a post of another kind doesn’t pass for one whose answer got lost, which still stands there once', async () => {
  const before = data.posts.all.length;
  locate(PostDraft).change({ text: 'hello', link: 'https://example.org/' });
  controls.next('createPost', { loseAnswer: true, times: 9 });
  send();
  await vi.waitFor(() => expect(waiting()).toEqual(['failed']));
  controls.requests.endPlans();

  void openComposer();
  send('LINK');
  await vi.waitFor(() => expect(waiting()).toEqual([]));
  send();
  await vi.waitFor(() => expect(waiting()).toEqual([]));
  expect(data.posts.all.slice(before).map(({ content }) => content.type)).toEqual(['TEXT', 'LINK']);
});

test('new words outlive the post before, and a page that a browser leads forward to sends that no second time', async () => {
  const before = data.posts.all.length;
  const draft = locate(PostDraft);
  draft.change({ text: 'hello' });
  const sent = controls.next('createPost', { hold: true });
  send();
  await sent.arrived;
  draft.change({ text: 'and' });
  sent.release();
  await vi.waitFor(() => expect(waiting()).toEqual([]));
  expect(draft.state.value.text).toBe('and');

  draft.clear();
  send();
  expect(waiting()).toEqual([]);
  expect(data.posts.all.slice(before)).toMatchObject([{ content: { text: 'hello' } }]);
});

test('what was mended after a failure goes out also from a page that the browser led forward to', async () => {
  const before = data.posts.all.length;
  locate(PostDraft).change({ text: 'helo' });
  controls.next('createPost', { refuse: 'FailedPrecondition' });
  send();
  await vi.waitFor(() => expect(waiting()).toEqual(['failed']));
  locate(PostDraft).change({ text: 'hello' });
  send();
  await vi.waitFor(() => expect(waiting()).toEqual([]));
  expect(data.posts.all.slice(before)).toMatchObject([{ content: { text: 'hello' } }]);
});

test('it stands in nobody’s way who goes on with its draft', async () => {
  locate(PostDraft).change({ text: 'hello' });
  const sent = controls.next('createPost', { hold: true });
  send();
  await sent.arrived;
  await start();
  const shown = showInterruptedPost();
  void openComposer();
  await shown;
  expect(waiting()).toEqual([]);
});
