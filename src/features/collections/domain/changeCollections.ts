import { ignoreAlreadyDeleted, checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import { problemOf } from '../../../core/graphql/problemOf';
import { firstPage, type Id } from '../../../core/paging';
import { success, successOrNull } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import { loadPost } from '../../posts/domain/loadPost';
import { PostStore } from '../../posts/domain/PostStore';
import { markPostUnsaved, savedPostChanges } from '../../posts/domain/tapBookmark';
import * as collections from '../data/collectionsRepository';
import { loadCreatedCollections, MyCollections } from './MyCollections';

export const createCollection = (title: string) =>
  checkAfterLostResponse(collections.createCollection(title), async () => {
    const [newest] = successOrNull(await loadCreatedCollections(firstPage(1)))?.items ?? [];
    return newest?.title === title.trim() ? success(newest) : undefined;
  });

export async function addPostToCollection(collectionId: Id, postId: Id) {
  const result = await checkAfterLostResponse(
    collections.addPostToCollection(collectionId, postId),
    async () => {
      const [newest] =
        successOrNull(await collections.getCollectionPosts(collectionId, firstPage(1)))?.items ?? [];
      return newest?.post.id === postId ? success(undefined) : undefined;
    },
  );
  if ('value' in result) savedPostChanges.report();
  return result;
}

/** Removes posts from a collection and from the user's saved posts. */
export async function removeCollectionPosts(collectionId: Id, postIds: readonly Id[]) {
  const result = await checkAfterLostResponse(
    collections.deletePostsFromCollection(collectionId, postIds),
    async () => {
      // The back end removes either all of them or none, so checking one post is enough.
      const postId = successOrNull(await loadPost(postIds[0] ?? ''));
      return postId !== null && locate(PostStore).get(postId)?.saved === false
        ? success(undefined)
        : undefined;
    },
  );
  if ('value' in result) {
    postIds.forEach(markPostUnsaved);
    savedPostChanges.report();
  }
  return result;
}

/** Deletes a collection. Its posts stay saved. */
export async function deleteCollection(collectionId: Id) {
  const result = await checkAfterLostResponse(
    ignoreAlreadyDeleted(collections.deleteCollection(collectionId)),
    async () => {
      const posts = await collections.getCollectionPosts(collectionId, firstPage(1));
      return 'failure' in posts && problemOf(posts.failure) === 'gone' ? success(undefined) : undefined;
    },
  );
  if ('value' in result) locate(MyCollections).remove(collectionId);
  return result;
}
