// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { GraphQLError } from 'graphql';
import { beforeEach, expect, test, vi } from 'vitest';
import { addPosts, postId, text } from '../../../../backend/src/sample/posts.ts';
import { Refusal } from '../../../../backend/src/refusal.ts';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate, resetLocator } from '../../../dependency_injection/locator';
import { refreshMyProfile } from '../../profiles/domain/loadUser';
import { CommentDrafts } from './CommentDraft';

const { controls, data } = backend;
let postCount = 0;

async function restartApp() {
  resetLocator();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  await refreshMyProfile();
}

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await restartApp();
});

function newPost() {
  const shortId = `draft${String((postCount += 1)).padStart(5, '0')}`;
  addPosts(data, [{ shortId, author: 'ben', circle: 'street food', minutesAgo: 1, content: text('hi') }]);
  return data.posts.get(postId(shortId))!;
}

const lostResponse = { loseResponse: true } as const;
const serverError = { status: 500 } as const;

test.each([
  ['its response is lost', [lostResponse], [], ['sent']],
  ['the first request fails before it is executed', [serverError], [], ['failed', 'sent']],
  ['its response is lost and the check for it fails', [lostResponse], [{}, serverError], ['failed', 'sent']],
  [
    'its response is lost, the check fails and the app restarts',
    [lostResponse],
    [{}, serverError],
    ['failed', 'restart', 'sent'],
  ],
])('creates a comment only once if %s', async (_, createResponses, checkResponses, steps) => {
  const post = newPost();
  const writeAndSend = () => {
    const draft = locate(CommentDrafts).getDraft(post.id, '');
    if (!draft.state.value.text) draft.write('ok ');
    return draft.send();
  };
  // An older comment with the same text, not to be mistaken for the one sent below.
  expect(await writeAndSend()).toHaveProperty('value');
  for (const response of checkResponses) controls.planResponse('getComments', response);
  for (const response of createResponses) controls.planResponse('createComment', response);
  for (const step of steps) {
    if (step === 'restart') await restartApp();
    else expect(await writeAndSend()).toHaveProperty(step === 'sent' ? 'value' : 'failure');
  }
  expect(post.comments.map((comment) => comment.text)).toEqual(['ok ', 'ok ']);
  expect(locate(CommentDrafts).getDraft(post.id, '').state.value.text).toBe('');
});

test('creates a comment only once if the token expires while the back end assembles the response', async () => {
  const post = newPost();
  const expireToken = () => {
    const originalError = new Refusal('Unauthenticated', 'the token is expired');
    throw new GraphQLError('', { path: ['createComment', 'author'], originalError });
  };
  controls.planResponse('createComment', { change: expireToken });
  const draft = locate(CommentDrafts).getDraft(post.id, '');
  draft.write('ok');
  expect(await draft.send()).toHaveProperty('value');
  expect(post.comments.map((comment) => comment.text)).toEqual(['ok']);
});

test('uploads a picture again if the back end has deleted its upload', async () => {
  const draft = locate(CommentDrafts).getDraft(newPost().id, '');
  const source = new Blob([Uint8Array.from([0x89, 0x50, 0x4e, 0x47, 13, 10, 26, 10])]);
  draft.addPictures([{ name: 'a.png', type: 'image/png', size: 8, source, uri: 'blob:a' }]);
  controls.planResponse('createComment', serverError);
  expect(await draft.send()).toHaveProperty('failure');
  data.attachments.delete(draft.state.value.pictures[0]!.fileId!);
  expect(await draft.send()).toHaveProperty('failure');
  expect(await draft.send()).toHaveProperty('value');
});
