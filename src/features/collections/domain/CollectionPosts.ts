import { extractGraphQLErrorCode } from '../../../core/graphql/GraphQLFailure';
import { firstPage, type CursorInput, type Id } from '../../../core/paging';
import { mapSuccess } from '../../../core/result';
import { keepPage } from '../../../core/state/keepAnswer';
import { countView } from '../../posts/domain/postActions';
import { PostList } from '../../posts/domain/PostList';
import { keepPost } from '../../posts/domain/PostStore';
import { getCollectionPosts } from '../data/collectionsRepository';

/** The posts of a collection, for its grid and for the viewer that opens from it. */
export class CollectionPosts extends PostList {
  constructor(collectionId: Id) {
    const load = (cursor: CursorInput) => keepPage(() => getCollectionPosts(collectionId, cursor), keepPost);
    super({
      fetch: async (cursor) => {
        const page = await load(cursor);
        if ('value' in page || !cursor.id || extractGraphQLErrorCode(page.failure) !== 'NotFound')
          return page;
        // The post that the list ended with has left the collection: what follows is found from the beginning on.
        const known = new Set(this.rows.value.list.items.map(({ postId }) => postId));
        return mapSuccess(load(firstPage(known.size + cursor.limit)), ({ items, pageInfo }) => ({
          items: items.filter((id) => !known.has(id)),
          pageInfo,
        }));
      },
      onSeen: ({ id }) => void countView(id),
    });
  }
}
