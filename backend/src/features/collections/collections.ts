import { randomUUID } from 'node:crypto';
import type { Data } from '../../data/data.ts';
import { canSeePost, type Post } from '../../data/posts.ts';
import { remember } from '../../data/remember.ts';
import { found, Refusal } from '../../refusal.ts';

/** Posts that somebody has sorted out of those they saved. */
export interface Collection {
  id: string;
  ownerId: string;
  title: string;
  description: string;
  isPublic: boolean;
  createdAt: string;
  /** When each post was put in, the last one at the end. */
  added: Map<string, string>;
}

/** Oldest first. */
const collections = remember(() => new Map<string, Collection>());

export function addCollection(
  data: Data,
  made: Pick<Collection, 'ownerId' | 'title'> & Partial<Collection>,
): Collection {
  const collection: Collection = {
    id: randomUUID(),
    description: '',
    isPublic: true,
    createdAt: data.now(),
    added: new Map(),
    ...made,
  };
  collections(data).set(collection.id, collection);
  return collection;
}

export const removeCollection = (data: Data, { id }: Collection) => collections(data).delete(id);

/** Every saved post of a person. It goes by their own id, and is there without anybody making it. */
function general(data: Data, ownerId: string): Collection {
  const saved = data.posts.all.flatMap(({ id, saves }): [id: string, at: string][] => {
    const at = saves.get(ownerId);
    return at === undefined ? [] : [[id, at]];
  });
  const added = new Map(saved.sort(([, one], [, other]) => one.localeCompare(other)));
  const { createdAt } = found(data.people.get(ownerId), 'user');
  return { id: ownerId, ownerId, title: 'general', description: '', isPublic: false, createdAt, added };
}

export const isGeneral = ({ id, ownerId }: Collection) => id === ownerId;

/** Those of a person that the viewer may see, the newest first. */
export function collectionsOf(data: Data, ownerId: string, viewerId: string, withGeneral: boolean) {
  const isOwn = ownerId === viewerId;
  const made = [...collections(data).values()].filter(
    (each) => each.ownerId === ownerId && (isOwn || each.isPublic),
  );
  return [...(isOwn && withGeneral ? [general(data, ownerId)] : []), ...made.toReversed()];
}

export function collectionFor(data: Data, id: string, viewerId: string): Collection {
  const isPersons = data.people.has(id);
  if (isPersons && id === viewerId) return general(data, id);
  const collection = isPersons ? undefined : found(collections(data).get(id), 'collection');
  if (!collection?.isPublic && collection?.ownerId !== viewerId)
    throw new Refusal('PermissionDenied', 'not your collection');
  return collection;
}

export function ownCollection(data: Data, id: string, viewerId: string): Collection {
  const collection = collectionFor(data, id, viewerId);
  if (collection.ownerId !== viewerId) throw new Refusal('PermissionDenied', 'not your collection');
  return collection;
}

/**
 * Its posts as far as the viewer may see them, the last added first. One that its owner has taken out of the saved posts
 * has left the collection too, and doesn't come back when it is saved again.
 */
export function postsIn(data: Data, { ownerId, added }: Collection, viewerId: string): Post[] {
  // Samples are put into their collections when somebody first asks for posts.
  const { posts } = data;
  return [...added].toReversed().flatMap(([id, addedAt]) => {
    const post = posts.get(id);
    const savedAt = post?.saves.get(ownerId);
    const isIn = savedAt !== undefined && savedAt <= addedAt;
    return post && isIn && post.deletedAt === null && canSeePost(data, post, viewerId) ? [post] : [];
  });
}
