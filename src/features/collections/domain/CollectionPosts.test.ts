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
  const allPosts = ids.map((id) => data.posts.getByShortId(id)!);
  addSampleCollection(data, { owner: 'ann', title: 'many', posts: () => allPosts });
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));

  const collection = collectionId('ann', 'many');
  const posts = new CollectionPosts(collection);
  const getShownIds = () => posts.rows.value.list.items.map(({ postId }) => postId);
  await posts.loadMore();
  const lastId = getShownIds().at(-1)!;
  expect(await removeCollectionPosts(collection, [lastId])).toHaveProperty('value');
  expect(locate(PostStore).get(lastId)?.saved).toBe(false);
  posts.remove(lastId);
  while (posts.rows.value.list.pageInfo.hasNextPage) expect(await posts.loadMore()).toHaveProperty('value');
  const remainingIds = allPosts.map(({ id }) => id).filter((id) => id !== lastId);
  expect(getShownIds()).toEqual(remainingIds.toReversed());
});
