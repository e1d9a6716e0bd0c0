// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { beforeEach, expect, test, vi } from 'vitest';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { forgetSession, locate, resetLocator } from '../../../dependency_injection/locator';
import type { ComposedPost } from './composedPost';
import { PostUploadQueue } from './PostUploadQueue';

const { controls, data } = backend;
let queue: PostUploadQueue;
let made = 0;

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  resetLocator();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  queue = locate(PostUploadQueue);
});

const thought = (text: string): ComposedPost => ({
  requestId: `${text} ${(made += 1)}`,
  circleId: '',
  content: { type: 'TEXT', text, color: 'blue' },
});
const kinds = () => queue.value.map(({ status }) => status.kind).join(' ');
const lastTexts = (count: number) =>
  data.posts.all.slice(-count).map(({ content }) => 'text' in content && content.text);

test.each(['retry', 'remove'] as const)('a failed post blocks the next one until %s', async (step) => {
  const before = data.posts.all.length;
  const [first, second] = [thought('first'), thought('second')];
  controls.next('createPost', { refuse: 'Internal' });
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

test('signing out discards the posts that are still waiting', async () => {
  const before = data.posts.all.length;
  const held = controls.next('createPost', { hold: true });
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
