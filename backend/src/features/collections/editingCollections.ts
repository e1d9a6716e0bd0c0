/*
 * Changes a viewer's own collections and, through them, the saves on posts. Mutations of an
 * existing collection fetch it with getOwnCollection, which refuses other people's. Stored
 * collections are changed in place. The general one is rebuilt from the saves whenever it is
 * fetched, so edits to its addedAt are lost and only changed saves last.
 */
import { getUndeletedPost } from '../../data/posts.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import { Refusal } from '../../refusal.ts';
import { savePost } from '../posts/reactingToPosts.ts';
import {
  addCollection,
  isGeneral,
  getOwnCollection,
  postsOfCollection,
  removeCollection,
} from './collections.ts';

interface CollectionInput {
  title: string;
  description: string;
  isPublic: boolean;
}

/** Creating and deleting one's own collections, and adding and removing their posts. */
export const editingCollections: Resolvers = {
  mutations: {
    createCollection({ collection }: { collection: CollectionInput }, { data, viewer }) {
      const title = collection.title.trim();
      if (!title) throw new Refusal('InvalidArgument', 'a collection needs a title');
      return addCollection(data, { ...collection, title, ownerId: viewer.id });
    },

    addPostToCollection({ collectionId, postId }: { collectionId: string; postId: string }, context) {
      const { data, viewerId } = context;
      const collection = getOwnCollection(data, collectionId, viewerId);
      const post = getUndeletedPost(data, postId, viewerId);
      savePost(context, post);
      // An entry older than the save counts as gone: if a post was added at 10:00, unsaved, and
      // saved again at 11:00, it is missing here and gets a new time. A post that still shows
      // keeps its place.
      if (!postsOfCollection(data, collection, viewerId).includes(post)) {
        // Setting an existing key would keep its old place in the Map, and the order of the Map is
        // the order of display.
        collection.addedAt.delete(post.id);
        collection.addedAt.set(post.id, data.now());
      }
      return done;
    },

    deletePostsFromCollection(
      args: { collectionId: string; postIds?: string[] | null; unsave: boolean },
      { data, viewerId },
    ) {
      const collection = getOwnCollection(data, args.collectionId, viewerId);
      // Without a list the set is empty, and nothing is removed.
      const postIds = new Set(args.postIds);
      for (const post of postsOfCollection(data, collection, viewerId).filter(({ id }) => postIds.has(id))) {
        collection.addedAt.delete(post.id);
        // Being saved is what puts a post in the general collection, so the save goes even if
        // unsave is false.
        if (args.unsave || isGeneral(collection)) post.saves.delete(viewerId);
      }
      return done;
    },

    deleteCollection({ collectionId }: { collectionId: string }, { data, viewerId }) {
      const collection = getOwnCollection(data, collectionId, viewerId);
      if (isGeneral(collection))
        throw new Refusal('FailedPrecondition', 'the collection of all saved posts can’t be deleted');
      removeCollection(data, collection);
      return done;
    },
  },
};
