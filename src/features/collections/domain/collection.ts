import { readBool, readInt, readObject, readObjects, readText, type JsonObject } from '../../../core/json';
import { parseItems, type Id } from '../../../core/paging';
import { parsePost, postFields } from '../../posts/domain/parsePost';
import type { Post } from '../../posts/domain/post';

/** A named group of a user's saved posts. */
export interface Collection {
  readonly id: Id;
  readonly title: string;
  readonly ownerId: Id;
  readonly isPublic: boolean;
  readonly postsCount: number;
  /** The first posts, which make up the collection's preview. */
  readonly previewPosts: readonly Post[];
}

/** The fields that the back end returns for a new collection. */
export const newCollectionFields = 'id title description owner { id username }';
export const collectionFields = `${newCollectionFields} isPublic createdAt counters { posts }
  previewPosts { ${postFields} }`;

export function parseCollection(json: JsonObject): Collection {
  const id = readText(json, 'id');
  if (!id) throw new Error('a collection without an id');
  return {
    id,
    title: readText(json, 'title'),
    ownerId: readText(readObject(json, 'owner'), 'id'),
    isPublic: readBool(json, 'isPublic'),
    postsCount: readInt(readObject(json, 'counters'), 'posts'),
    previewPosts: parseItems(readObjects(json, 'previewPosts'), (post) => parsePost(post).post),
  };
}

/** The collection "general" contains all saved posts and can't be deleted. Its id is the same as its owner's. */
export const isGeneral = ({ id, ownerId }: Collection) => id === ownerId;

export const collectionPreviewImages = ({ previewPosts }: Collection) =>
  previewPosts.map(({ content }) => {
    switch (content.type) {
      case 'IMAGE':
        return content.url;
      case 'VIDEO':
        return content.thumbnailUrl;
      case 'TEXT':
      case 'LINK':
        return 'assets/images/text_or_link_post_placeholder.webp';
      case 'POLL':
        return 'assets/images/poll_post_placeholder.webp';
    }
  });
