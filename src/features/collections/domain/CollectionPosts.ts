import type { Id } from '../../../core/paging';
import { keepPage } from '../../../core/state/keepAnswer';
import { countView } from '../../posts/domain/countView';
import { PostList } from '../../posts/domain/PostList';
import { keepPost } from '../../posts/domain/PostStore';
import { getCollectionPosts } from '../data/collectionsRepository';

/** The posts of a collection, for its grid and for the viewer that opens from it. */
export class CollectionPosts extends PostList {
  constructor(collectionId: Id) {
    super({
      fetch: (cursor) => keepPage(() => getCollectionPosts(collectionId, cursor), keepPost),
      onSeen: ({ id }) => void countView(id),
    });
  }
}
