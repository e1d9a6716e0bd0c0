/*
 * Lists a person's collections and the posts in one collection, as far as the viewer can read
 * them. Counters and previews are worked out per collection by the type's resolvers, from the same
 * function that supplies the posts themselves.
 */
import { type Resolvers } from '../../graphql/resolvers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { requireFound } from '../../refusal.ts';
import { type Collection, getReadableCollection, collectionsOf, postsOfCollection } from './collections.ts';

const previewLength = 3;

interface CollectionsQuery {
  userId: string;
  cursor: Cursor;
  withPreviewPosts: boolean;
  returnSavedPostsCollection: boolean;
}

/** A collection in a list, with its first posts if `hasPreview` is set. */
type ListedCollection = Collection & { hasPreview?: boolean };

export const collectionQueries: Resolvers = {
  queries: {
    collectionsConnection(query: CollectionsQuery, { data, viewerId }) {
      const { id } = requireFound(data.people.get(query.userId), 'user');
      const collections = collectionsOf(data, id, viewerId, query.returnSavedPostsCollection);
      // The flag travels on a copy of each collection, because the previewPosts resolver sees the
      // collection but not this query's arguments. The stored collections stay unchanged.
      return pageOf<ListedCollection>(
        collections.map((collection) => ({ ...collection, hasPreview: query.withPreviewPosts })),
        query.cursor,
      );
    },

    collectionPostsConnection(
      { collectionId, cursor }: { collectionId: string; cursor: Cursor },
      { data, viewerId },
    ) {
      return pageOf(
        postsOfCollection(data, getReadableCollection(data, collectionId, viewerId), viewerId),
        cursor,
      );
    },
  },

  types: {
    Collection: {
      owner: ({ ownerId }: Collection, _, { data }) => data.people.get(ownerId),
      // The count is taken for the current viewer, so it agrees with the posts that this viewer
      // gets in the list.
      counters: (collection: Collection, _, { data, viewerId }) => ({
        posts: postsOfCollection(data, collection, viewerId).length,
      }),
      // Collections that arrive without the flag, from other resolvers, get an empty preview.
      previewPosts: (collection: ListedCollection, _, { data, viewerId }) =>
        collection.hasPreview ? postsOfCollection(data, collection, viewerId).slice(0, previewLength) : [],
    },
  },
};
