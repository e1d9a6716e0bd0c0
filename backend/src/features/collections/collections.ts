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
  addedAt: Map<string, string>;
}

/** Oldest first. */
const collections = declareState(() => new Map<string, Collection>());

export function addCollection(
  data: Data,
  fields: Pick<Collection, 'ownerId' | 'title'> & Partial<Collection>,
): Collection {
  const collection: Collection = {
    id: randomUUID(),
    description: '',
    isPublic: true,
    createdAt: data.now(),
    addedAt: new Map(),
    ...fields,
  };
  collections(data).set(collection.id, collection);
  return collection;
}

export const removeCollection = (data: Data, { id }: Collection) => collections(data).delete(id);

/** The built-in collection of all posts that a person has saved. Its id is the person's id. */
function createGeneralCollection(data: Data, ownerId: string): Collection {
  const savedPosts = data.posts.all.flatMap(({ id, saves }): [id: string, at: string][] => {
    const at = saves.get(ownerId);
    return at === undefined ? [] : [[id, at]];
  });
  const addedAt = new Map(savedPosts.sort(([, one], [, other]) => one.localeCompare(other)));
  const { createdAt } = requireFound(data.people.get(ownerId), 'user');
  return { id: ownerId, ownerId, title: 'general', description: '', isPublic: false, createdAt, addedAt };
}

export const isGeneral = ({ id, ownerId }: Collection) => id === ownerId;

/** Returns a person's collections that the viewer may see, newest first. */
export function collectionsOf(data: Data, ownerId: string, viewerId: string, withGeneral: boolean) {
  const isOwn = ownerId === viewerId;
  const createdCollections = [...collections(data).values()].filter(
    (each) => each.ownerId === ownerId && (isOwn || each.isPublic),
  );
  return [
    ...(isOwn && withGeneral ? [createGeneralCollection(data, ownerId)] : []),
    ...createdCollections.toReversed(),
  ];
}

export function getReadableCollection(data: Data, id: string, viewerId: string): Collection {
  const isGeneralId = data.people.has(id);
  if (isGeneralId && id === viewerId) return createGeneralCollection(data, id);
  const collection = isGeneralId ? undefined : requireFound(collections(data).get(id), 'collection');
  if (!collection?.isPublic && collection?.ownerId !== viewerId)
    throw new Refusal('PermissionDenied', 'not your collection');
  return collection;
}

export function getOwnCollection(data: Data, id: string, viewerId: string): Collection {
  const collection = getReadableCollection(data, id, viewerId);
  if (collection.ownerId !== viewerId) throw new Refusal('PermissionDenied', 'not your collection');
  return collection;
}

/**
 * Returns the posts that the viewer may see, last added first. When the owner unsaves a post, it also leaves the
 * collection, and saving it again doesn't bring it back.
 */
export function postsOfCollection(data: Data, { ownerId, addedAt }: Collection, viewerId: string): Post[] {
  // Read `data.posts` before `addedAt`: the first access creates the sample posts and adds them to their collections.
  const { posts } = data;
  return [...addedAt].toReversed().flatMap(([id, time]) => {
    const post = posts.get(id);
    const savedAt = post?.saves.get(ownerId);
    const isStillSaved = savedAt !== undefined && savedAt <= time;
    return post && isStillSaved && post.deletedAt === null && canSeePost(data, post, viewerId) ? [post] : [];
  });
}
