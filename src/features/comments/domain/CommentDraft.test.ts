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
let made = 0;

async function start() {
  resetLocator();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  await refreshMyProfile();
}

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await start();
});

function newPost() {
  const shortId = `draft${String((made += 1)).padStart(5, '0')}`;
  addPosts(data, [{ shortId, author: 'ben', circle: 'street food', minutesAgo: 1, content: text('hi') }]);
  return data.posts.get(postId(shortId))!;
}

const lost = { loseAnswer: true } as const;
const notArrived = { status: 500 } as const;

test.each([
  ['its answer gets lost', [lost], [], ['sent']],
  ['it did not arrive', [notArrived], [], ['failed', 'sent']],
  ['nobody could look after a lost answer', [lost], [{}, notArrived], ['failed', 'sent']],
  ['the app was started anew after that', [lost], [{}, notArrived], ['failed', 'restart', 'sent']],
])('a comment stands there once when %s', async (_, creations, readings, course) => {
  const post = newPost();
  const write = () => {
    const draft = locate(CommentDrafts).of(post.id, '');
    if (!draft.state.value.text) draft.write('ok ');
    return draft.send();
  };
  // An older one of the same words is no sign.
  expect(await write()).toHaveProperty('value');
  for (const answer of readings) controls.next('getComments', answer);
  for (const answer of creations) controls.next('createComment', answer);
  for (const step of course) {
    if (step === 'restart') await start();
    else expect(await write()).toHaveProperty(step === 'sent' ? 'value' : 'failure');
  }
  expect(post.comments.map((comment) => comment.text)).toEqual(['ok ', 'ok ']);
  expect(locate(CommentDrafts).of(post.id, '').state.value.text).toBe('');
});

test('a comment stands there once when the session’s token ran out while its answer was put together', async () => {
  const post = newPost();
  const runOut = () => {
    const originalError = new Refusal('Unauthenticated', 'the token is expired');
    throw new GraphQLError('', { path: ['createComment', 'author'], originalError });
  };
  controls.next('createComment', { change: runOut });
  const draft = locate(CommentDrafts).of(post.id, '');
  draft.write('ok');
  expect(await draft.send()).toHaveProperty('value');
  expect(post.comments.map((comment) => comment.text)).toEqual(['ok']);
});

test('a picture whose upload the back end has dropped meanwhile goes out anew', async () => {
  const draft = locate(CommentDrafts).of(newPost().id, '');
  const source = new Blob([Uint8Array.from([0x89, 0x50, 0x4e, 0x47, 13, 10, 26, 10])]);
  draft.addPictures([{ name: 'a.png', type: 'image/png', size: 8, source, uri: 'blob:a' }]);
  controls.next('createComment', notArrived);
  expect(await draft.send()).toHaveProperty('failure');
  data.attachments.delete(draft.state.value.pictures[0]!.fileId!);
  expect(await draft.send()).toHaveProperty('failure');
  expect(await draft.send()).toHaveProperty('value');
});
