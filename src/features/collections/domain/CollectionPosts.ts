import type { Id } from '../../../core/paging';
import { loadPageIntoStore } from '../../../core/state/loadIntoStore';
import { viewPost } from '../../posts/domain/viewPost';
import { PostList } from '../../posts/domain/PostList';
import { putPost } from '../../posts/domain/PostStore';
import { getCollectionPosts } from '../data/collectionsRepository';

/** The posts of a collection, for its grid and for the viewer that opens from it. */
export class CollectionPosts extends PostList {
  constructor(collectionId: Id) {
    super({
      fetch: (cursor) => loadPageIntoStore(() => getCollectionPosts(collectionId, cursor), putPost),
      onView: ({ id }) => void viewPost(id),
    });
  }
}
