import { randomUUID } from 'node:crypto';
import type { Data } from '../../data/data.ts';
import { canSeePost, type Post } from '../../data/posts.ts';
import { declareState } from '../../data/declareState.ts';
import { requireFound, Refusal } from '../../refusal.ts';

/** A named selection of a person's saved posts. */
export interface Collection {
  id: string;
  ownerId: string;
  title: string;
  description: string;
  isPublic: boolean;
  createdAt: string;
  /** When each post was added, latest last. */
  added: Map<string, string>;
}

/** Oldest first. */
const collections = declareState(() => new Map<string, Collection>());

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

/** The built-in collection of all posts that a person has saved. Its id is the person's id. */
function general(data: Data, ownerId: string): Collection {
  const saved = data.posts.all.flatMap(({ id, saves }): [id: string, at: string][] => {
    const at = saves.get(ownerId);
    return at === undefined ? [] : [[id, at]];
  });
  const added = new Map(saved.sort(([, one], [, other]) => one.localeCompare(other)));
  const { createdAt } = requireFound(data.people.get(ownerId), 'user');
  return { id: ownerId, ownerId, title: 'general', description: '', isPublic: false, createdAt, added };
}

export const isGeneral = ({ id, ownerId }: Collection) => id === ownerId;

/** Returns a person's collections that the viewer may see, newest first. */
export function collectionsOf(data: Data, ownerId: string, viewerId: string, withGeneral: boolean) {
  const isOwn = ownerId === viewerId;
  const made = [...collections(data).values()].filter(
    (each) => each.ownerId === ownerId && (isOwn || each.isPublic),
  );
  return [...(isOwn && withGeneral ? [general(data, ownerId)] : []), ...made.toReversed()];
}

export function getReadableCollection(data: Data, id: string, viewerId: string): Collection {
  const isPersons = data.people.has(id);
  if (isPersons && id === viewerId) return general(data, id);
  const collection = isPersons ? undefined : requireFound(collections(data).get(id), 'collection');
  if (!collection?.isPublic && collection?.ownerId !== viewerId)
    throw new Refusal('PermissionDenied', 'not your collection');
  return collection;
}

export function ownCollection(data: Data, id: string, viewerId: string): Collection {
  const collection = getReadableCollection(data, id, viewerId);
  if (collection.ownerId !== viewerId) throw new Refusal('PermissionDenied', 'not your collection');
  return collection;
}

/**
 * Returns the posts that the viewer may see, last added first. When the owner unsaves a post, it also leaves the
 * collection, and saving it again doesn't bring it back.
 */
export function postsIn(data: Data, { ownerId, added }: Collection, viewerId: string): Post[] {
  // Read `data.posts` before `added`: the first access creates the sample posts and adds them to their collections.
  const { posts } = data;
  return [...added].toReversed().flatMap(([id, addedAt]) => {
    const post = posts.get(id);
    const savedAt = post?.saves.get(ownerId);
    const isIn = savedAt !== undefined && savedAt <= addedAt;
    return post && isIn && post.deletedAt === null && canSeePost(data, post, viewerId) ? [post] : [];
  });
}
