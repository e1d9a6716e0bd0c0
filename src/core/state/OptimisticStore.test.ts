import { beforeEach, expect, test, vi } from 'vitest';
import { failed, success, type Result } from '../result';
import { nextLogicalTime, OptimisticStore } from './OptimisticStore';

interface Photo {
  likes: number;
  liked: boolean;
  saved: boolean;
}

const photo: Photo = { likes: 3, liked: false, saved: false };
const likedPhoto: Photo = { ...photo, likes: 4, liked: true };
const setLiked = (liked: boolean) => (now: Photo) =>
  now.liked === liked ? now : { ...now, liked, likes: now.likes + (liked ? 1 : -1) };

class PhotoStore extends OptimisticStore<Photo> {
  load = async () => failed('not asked for here');
}

let store: PhotoStore;
/** Requests in flight; the test sends the responses. */
let requestsInFlight: { name: string; respond: (response: Result<string, void>) => void }[];

function send(name: string) {
  const { promise, resolve } = Promise.withResolvers<Result<string, void>>();
  requestsInFlight.push({ name, respond: resolve });
  return promise;
}

const put = (id: string, item: Photo, requestedAt = nextLogicalTime()) => store.put(id, item, requestedAt);
const like = (liked = true, waitForResponse = false) =>
  store.update('a', 'like', {
    apply: setLiked(liked),
    send: () => send(liked ? 'like' : 'unlike'),
    waitForResponse,
  });
const save = () =>
  store.update('a', 'save', { apply: (now) => ({ ...now, saved: true }), send: () => send('save') });

async function respondTo(name: string, result: Result<string, void> = success(undefined)) {
  await vi.waitFor(() => expect(requestsInFlight.map((request) => request.name)).toContain(name));
  requestsInFlight
    .splice(
      requestsInFlight.findIndex((request) => request.name === name),
      1,
    )[0]!
    .respond(result);
}

beforeEach(() => {
  requestsInFlight = [];
  store = new PhotoStore();
  put('a', photo);
});

test('a failed update rolls back only itself', async () => {
  const [liking, saving] = [like(), save()];
  expect(store.get('a')).toEqual({ ...likedPhoto, saved: true });
  await respondTo('save');
  await respondTo('like', failed('refused'));
  expect(await Promise.all([liking, saving])).toEqual([failed('refused'), success('fulfilled')]);
  expect(store.get('a')).toEqual({ ...photo, saved: true });
});

test.each([
  ['accepted', success(undefined), likedPhoto],
  ['refused', failed('refused'), likedPhoto],
])('quick updates are sent one at a time, and only the last counts (%s)', async (_, lastResponse, shown) => {
  const taps = [like()];
  await vi.waitFor(() => expect(requestsInFlight).toHaveLength(1));
  taps.push(like(false), like(true));
  expect(store.get('a')).toEqual(likedPhoto);
  expect(requestsInFlight).toHaveLength(1);
  await respondTo('like');
  await respondTo('like', lastResponse);
  const lastOutcome = 'value' in lastResponse ? success('fulfilled') : lastResponse;
  expect(await Promise.all(taps)).toEqual([success('superseded'), success('superseded'), lastOutcome]);
  expect(store.get('a')).toEqual(shown);
});

test('an update that the loaded item already includes is counted once', async () => {
  const liking = like();
  put('a', likedPhoto);
  expect(store.get('a')).toEqual(likedPhoto);
  await respondTo('like');
  await liking;
  expect(store.get('a')).toEqual(likedPhoto);
});

test('the response to a request made before a change does not undo the change', async () => {
  const requestedBefore = nextLogicalTime();
  const liking = like();
  await respondTo('like');
  await liking;
  put('a', photo, requestedBefore);
  expect(store.get('a')).toEqual(likedPhoto);

  const popularPhoto = { ...likedPhoto, likes: 9 };
  put('a', popularPhoto);
  put('a', photo, requestedBefore);
  expect(store.get('a')).toEqual(popularPhoto);
  put('a', photo);
  expect(store.get('a')).toEqual(photo);
});

test('if responses arrive out of order, that of the later request wins', () => {
  const [earlier, later] = [nextLogicalTime(), nextLogicalTime()];
  put('a', likedPhoto, later);
  put('a', photo, earlier);
  expect(store.get('a')).toEqual(likedPhoto);
});

test('an update with `waitForResponse: true` is shown only once the back end confirms it', async () => {
  const liking = like(true, true);
  await vi.waitFor(() => expect(requestsInFlight).toHaveLength(1));
  expect(store.get('a')).toEqual(photo);
  await respondTo('like');
  await liking;
  expect(store.get('a')).toEqual(likedPhoto);
});

test('a `waitForResponse` function shows a pending state until the response arrives', async () => {
  const liking = store.update('a', 'like', {
    apply: setLiked(true),
    send: () => send('like'),
    waitForResponse: (now) => ({ ...now, saved: true }),
  });
  expect(store.get('a')).toEqual({ ...photo, saved: true });
  await respondTo('like', failed('refused'));
  await liking;
  expect(store.get('a')).toEqual(photo);
});

test('notifies only listeners of the changed item, and only of real changes', () => {
  put('b', photo);
  const [listenerOfA, listenerOfB] = [vi.fn(), vi.fn()];
  store.subscribeTo('a', listenerOfA);
  store.subscribeTo('b', listenerOfB);
  put('a', { ...photo });
  expect(listenerOfA).not.toHaveBeenCalled();
  put('a', likedPhoto);
  expect([listenerOfA.mock.calls.length, listenerOfB.mock.calls.length]).toEqual([1, 0]);
});

test('keeps items that a list, a view or a pending update needs, and eventually removes the others', () => {
  void like();
  const inList = ['listed'];
  for (const id of ['listed', 'watched', 'loose']) put(id, photo);
  store.retain(() => inList);
  store.subscribeTo('watched', () => {});
  for (let i = 0; i < 5000; i += 1) put(`passing ${i}`, photo);
  const remainingIds = ['a', 'listed', 'watched', 'loose', 'passing 4999'].filter((id) => store.get(id));
  expect(remainingIds).toEqual(['a', 'listed', 'watched', 'passing 4999']);
  expect(store.all().length).toBeLessThan(1000);
});
