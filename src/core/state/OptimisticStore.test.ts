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
const drawLiked = (liked: boolean) => (now: Photo) =>
  now.liked === liked ? now : { ...now, liked, likes: now.likes + (liked ? 1 : -1) };

class PhotoStore extends OptimisticStore<Photo> {
  load = async () => failed('not asked for here');
}

let store: PhotoStore;
/** Requests in flight; the test sends the responses. */
let sent: { name: string; answer: (answer: Result<string, void>) => void }[];

function send(name: string) {
  const { promise, resolve } = Promise.withResolvers<Result<string, void>>();
  sent.push({ name, answer: resolve });
  return promise;
}

const put = (id: string, item: Photo, requestedAt = nextLogicalTime()) => store.put(id, item, requestedAt);
const like = (liked = true, waitForResponse = false) =>
  store.update('a', 'like', {
    apply: drawLiked(liked),
    send: () => send(liked ? 'like' : 'unlike'),
    waitForResponse,
  });
const save = () =>
  store.update('a', 'save', { apply: (now) => ({ ...now, saved: true }), send: () => send('save') });

async function answer(name: string, result: Result<string, void> = success(undefined)) {
  await vi.waitFor(() => expect(sent.map((request) => request.name)).toContain(name));
  sent
    .splice(
      sent.findIndex((request) => request.name === name),
      1,
    )[0]!
    .answer(result);
}

beforeEach(() => {
  sent = [];
  store = new PhotoStore();
  put('a', photo);
});

test('a failed update rolls back only itself', async () => {
  const [liking, saving] = [like(), save()];
  expect(store.get('a')).toEqual({ ...likedPhoto, saved: true });
  await answer('save');
  await answer('like', failed('refused'));
  expect(await Promise.all([liking, saving])).toEqual([failed('refused'), success('fulfilled')]);
  expect(store.get('a')).toEqual({ ...photo, saved: true });
});

test.each([
  ['accepted', success(undefined), likedPhoto],
  ['refused', failed('refused'), likedPhoto],
])('quick updates are sent one at a time, and only the last counts (%s)', async (_, last, shown) => {
  const taps = [like()];
  await vi.waitFor(() => expect(sent).toHaveLength(1));
  taps.push(like(false), like(true));
  expect(store.get('a')).toEqual(likedPhoto);
  expect(sent).toHaveLength(1);
  await answer('like');
  await answer('like', last);
  const ended = 'value' in last ? success('fulfilled') : last;
  expect(await Promise.all(taps)).toEqual([success('superseded'), success('superseded'), ended]);
  expect(store.get('a')).toEqual(shown);
});

test('an update that the loaded item already includes is counted once', async () => {
  const liking = like();
  put('a', likedPhoto);
  expect(store.get('a')).toEqual(likedPhoto);
  await answer('like');
  await liking;
  expect(store.get('a')).toEqual(likedPhoto);
});

test('the response to a request made before a change does not undo the change', async () => {
  const before = nextLogicalTime();
  const liking = like();
  await answer('like');
  await liking;
  put('a', photo, before);
  expect(store.get('a')).toEqual(likedPhoto);

  const comment = { ...likedPhoto, likes: 9 };
  put('a', comment);
  put('a', photo, before);
  expect(store.get('a')).toEqual(comment);
  put('a', photo);
  expect(store.get('a')).toEqual(photo);
});

test('if responses arrive out of order, that of the later request wins', () => {
  const [earlier, later] = [nextLogicalTime(), nextLogicalTime()];
  put('a', likedPhoto, later);
  put('a', photo, earlier);
  expect(store.get('a')).toEqual(likedPhoto);
});

test('an update with `waits: true` is shown once the back end confirms it', async () => {
  const liking = like(true, true);
  await vi.waitFor(() => expect(sent).toHaveLength(1));
  expect(store.get('a')).toEqual(photo);
  await answer('like');
  await liking;
  expect(store.get('a')).toEqual(likedPhoto);
});

test('a `waits` function shows a pending state until the response arrives', async () => {
  const liking = store.update('a', 'like', {
    apply: drawLiked(true),
    send: () => send('like'),
    waitForResponse: (now) => ({ ...now, saved: true }),
  });
  expect(store.get('a')).toEqual({ ...photo, saved: true });
  await answer('like', failed('refused'));
  await liking;
  expect(store.get('a')).toEqual(photo);
});

test('notifies only listeners of the changed item, and only of real changes', () => {
  put('b', photo);
  const [ofA, ofB] = [vi.fn(), vi.fn()];
  store.subscribeTo('a', ofA);
  store.subscribeTo('b', ofB);
  put('a', { ...photo });
  expect(ofA).not.toHaveBeenCalled();
  put('a', likedPhoto);
  expect([ofA.mock.calls.length, ofB.mock.calls.length]).toEqual([1, 0]);
});

test('keeps items that a list, a view or a pending update needs, and eventually removes the others', () => {
  void like();
  const inList = ['listed'];
  for (const id of ['listed', 'watched', 'loose']) put(id, photo);
  store.retain(() => inList);
  store.subscribeTo('watched', () => {});
  for (let i = 0; i < 5000; i += 1) put(`passing ${i}`, photo);
  const known = ['a', 'listed', 'watched', 'loose', 'passing 4999'].filter((id) => store.get(id));
  expect(known).toEqual(['a', 'listed', 'watched', 'passing 4999']);
  expect(store.all().length).toBeLessThan(1000);
});
