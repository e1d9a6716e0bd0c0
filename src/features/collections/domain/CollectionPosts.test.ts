// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { expect, test } from 'vitest';
import {
  addSampleCollection,
  collectionId,
} from '../../../../backend/src/features/collections/sample/addSampleCollection.ts';
import { addPosts, text } from '../../../../backend/src/sample/posts.ts';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate } from '../../../dependency_injection/locator';
import { PostStore } from '../../posts/domain/PostStore';
import { removeCollectionPosts } from './changeCollections';
import { CollectionPosts } from './CollectionPosts';

const { controls, data } = backend;

test('the next page still loads after the last loaded post was removed from the collection', async () => {
  const ids = Array.from({ length: 45 }, (_, i) => `collected${i}`);
  addPosts(
    data,
    ids.map((shortId, i) => ({ shortId, author: 'ben', minutesAgo: i, content: text(shortId) })),
  );
  const all = ids.map((id) => data.posts.getByShortId(id)!);
  addSampleCollection(data, { owner: 'ann', title: 'many', posts: () => all });
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));

  const collection = collectionId('ann', 'many');
  const posts = new CollectionPosts(collection);
  const shown = () => posts.rows.value.list.items.map(({ postId }) => postId);
  await posts.loadMore();
  const last = shown().at(-1)!;
  expect(await removeCollectionPosts(collection, [last])).toHaveProperty('value');
  expect(locate(PostStore).get(last)?.saved).toBe(false);
  posts.remove(last);
  while (posts.rows.value.list.pageInfo.hasNextPage) expect(await posts.loadMore()).toHaveProperty('value');
  const left = all.map(({ id }) => id).filter((id) => id !== last);
  expect(shown()).toEqual(left.toReversed());
});
