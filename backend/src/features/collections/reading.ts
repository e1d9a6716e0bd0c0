/*
 * Answers queries for a person's collections and for the posts in one of them, a page at a time.
 * Access is decided by collectionsOf and getReadableCollection, and the type resolvers then work
 * out the owner, count and preview of a collection when a query asks for them.
 */
import { type Resolvers } from '../../graphql/resolvers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { requireFound } from '../../refusal.ts';
import { type Collection, getReadableCollection, collectionsOf, postsIn } from './collections.ts';

const shownInPreview = 3;

interface Asked {
  userId: string;
  cursor: Cursor;
  withPreviewPosts: boolean;
  returnSavedPostsCollection: boolean;
}

/** A collection in a list, with its first posts if `hasPreview` is set. */
type Listed = Collection & { hasPreview?: boolean };

export const reading: Resolvers = {
  queries: {
    collectionsConnection(asked: Asked, { data, viewerId }) {
      const { id } = requireFound(data.people.get(asked.userId), 'user');
      const listed = collectionsOf(data, id, viewerId, asked.returnSavedPostsCollection);
      // The preview flag travels on a copy, so that previewPosts can read it later without the
      // stored collection keeping it. A collection that comes from elsewhere has no flag and gives
      // an empty preview.
      return pageOf<Listed>(
        listed.map((collection) => ({ ...collection, hasPreview: asked.withPreviewPosts })),
        asked.cursor,
      );
    },

    collectionPostsConnection(
      { collectionId, cursor }: { collectionId: string; cursor: Cursor },
      { data, viewerId },
    ) {
      return pageOf(postsIn(data, getReadableCollection(data, collectionId, viewerId), viewerId), cursor);
    },
  },

  types: {
    Collection: {
      owner: ({ ownerId }: Collection, _, { data }) => data.people.get(ownerId),
      // Counts for this viewer with the same function that lists the posts, so two viewers can get
      // different numbers.
      counters: (collection: Collection, _, { data, viewerId }) => ({
        posts: postsIn(data, collection, viewerId).length,
      }),
      previewPosts: (collection: Listed, _, { data, viewerId }) =>
        collection.hasPreview ? postsIn(data, collection, viewerId).slice(0, shownInPreview) : [],
    },
  },
};
