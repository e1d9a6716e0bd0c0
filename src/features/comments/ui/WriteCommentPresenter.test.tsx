// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { addPosts, postId, text } from '../../../../backend/src/sample/posts.ts';
import { delay } from '../../../core/delay';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { forgetSession, locate } from '../../../dependency_injection/locator';
import { WriteCommentPresenter } from './WriteCommentPresenter';

const { controls, data } = backend;
const shortId = 'waiting001';

let picture: PromiseWithResolvers<readonly []>;
vi.mock('../../../core/device/gallery', () => ({ chooseOtherFiles: async () => () => picture.promise }));

async function signIn(name: string) {
  forgetSession();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn(name));
}

function openPage() {
  const page = new WriteCommentPresenter(postId(shortId), '', false, () => {});
  page.start();
  return page;
}

async function sendAndBeginAnother() {
  const { post, draft } = openPage();
  post();
  await vi.waitFor(() => expect(draft.state.value.text).toBe(''));
  draft.write('and');
}

/** Writes "hello", chooses a picture that loads slowly, and taps "post". */
async function postWithPicture() {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  addPosts(data, [{ shortId, author: 'ben', circle: 'street food', minutesAgo: 1, content: text('hi') }]);
  picture = Promise.withResolvers();
  await signIn('ann');
  const page = openPage();
  page.draft.write('hello');
  void page.picker.chooseOtherFiles();
  // Let the page's own requests finish first.
  await delay(100);
  page.post();
  return page;
}

async function finishPicture() {
  picture.resolve([]);
  await delay(300);
  return data.posts.get(postId(shortId))!.comments.map((comment) => comment.text);
}

test.each([
  ['the user posts it from a new page and starts another comment', sendAndBeginAnother, ['hello']],
  ['another user signs in', () => signIn('ben'), []],
])(
  'a comment that waits for its picture isn’t sent after the page was closed if %s',
  async (_, changeSession, expected) => {
    const page = await postWithPicture();
    page.close();
    await changeSession();
    expect(await finishPicture()).toEqual(expected);
  },
);

test('a comment that waits for its picture is not sent if the user changes it on a reopened page', async () => {
  (await postWithPicture()).close();
  const { draft } = openPage();
  draft.write('hello, wh');
  expect(await finishPicture()).toEqual([]);
  expect(draft.state.value.text).toBe('hello, wh');
});
