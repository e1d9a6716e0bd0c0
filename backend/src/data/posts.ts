import { randomUUID } from 'node:crypto';
import { found, Refusal } from '../refusal.ts';
import { canLookInto } from './circles.ts';
import type { Comment } from './comments.ts';
import type { Data } from './data.ts';
import { insertByAge } from './insertByAge.ts';
import { countReactions, type Reactions } from './reactions.ts';

export interface Post {
  id: string;
  /** The end of its link. */
  shortId: string;
  authorId: string;
  /** "" for a post on a profile. */
  circleId: string;
  title: string;
  content: PostContent;
  createdAt: string;
  deletedAt: string | null;
  reactions: Reactions;
  /** Who saved it, and when. */
  saves: Map<string, string>;
  /** Saved by people whom this back end doesn't know one by one. */
  crowdSaves: number;
  /** Who chose which answer of a poll. */
  votes: Map<string, string>;
  shares: number;
  impressions: number;
  /** Milliseconds that it and its comments were looked at. */
  screenTime: { content: number; comments: number };
  /** Written on the post itself, oldest first. */
  comments: Comment[];
  pinnedCommentId: string;
}

export type PostContent =
  | { type: 'TEXT'; text: string; more: string; color: string }
  | { type: 'IMAGE'; text: string; url: string }
  | { type: 'VIDEO'; text: string; url: string; thumbnailUrl: string; duration: number }
  | { type: 'LINK'; url: string; linkMetaData: LinkMetaData }
  | { type: 'POLL'; question: string; answers: PollAnswer[] };

export interface LinkMetaData {
  title: string;
  description: string;
  imageUrl: string;
  host: string;
  url: string;
}

export interface PollAnswer {
  id: string;
  imageUrl: string;
  /** Votes of people whom this back end doesn't know one by one. */
  crowd: number;
}

/** Every post, quick to find by its id, its link and its circle. */
export class Posts {
  /** Oldest first. */
  readonly all: Post[] = [];
  #byId = new Map<string, Post>();
  #byShortId = new Map<string, Post>();
  #byCircle = new Map<string, Post[]>();

  add(post: Post) {
    insertByAge(this.all, post);
    this.#byId.set(post.id, post);
    this.#byShortId.set(post.shortId, post);
    const inCircle = this.#byCircle.get(post.circleId) ?? [];
    insertByAge(inCircle, post);
    this.#byCircle.set(post.circleId, inCircle);
  }

  get = (id: string) => this.#byId.get(id);
  ofLink = (shortId: string) => this.#byShortId.get(shortId);
  /** Oldest first. Of the deleted ones only that which still marks the end of a page. */
  ofCircle = (circleId: string, markId?: string) =>
    this.#byCircle.get(circleId)?.filter(({ id, deletedAt }) => deletedAt === null || id === markId) ?? [];
}

export function addPost(data: Data, written: Pick<Post, 'authorId' | 'content'> & Partial<Post>): Post {
  const post: Post = {
    id: randomUUID(),
    shortId: randomUUID().replaceAll('-', '').slice(0, 10),
    circleId: '',
    title: '',
    createdAt: data.now(),
    deletedAt: null,
    reactions: { by: new Map(), crowd: {} },
    saves: new Map(),
    crowdSaves: 0,
    votes: new Map(),
    shares: 0,
    impressions: 0,
    screenTime: { content: 0, comments: 0 },
    comments: [],
    pinnedCommentId: '',
    ...written,
  };
  data.posts.add(post);
  return post;
}

export const likesOf = ({ reactions }: Post) => countReactions(reactions)[':heart:'];

/** Posts of a private circle are for its members. */
export function canSeePost(data: Data, post: Post, personId: string): boolean {
  const circle = data.circles.get(post.circleId);
  return !circle || canLookInto(circle, personId);
}

/** A post that this person may see, whether deleted or not. */
export function postFor(data: Data, post: Post | undefined, personId: string): Post {
  const wanted = found(post, 'post');
  if (!canSeePost(data, wanted, personId))
    throw new Refusal('PermissionDenied', 'not a member of its circle');
  return wanted;
}

/** A post that this person can still do something with. */
export function openPostFor(data: Data, id: string, personId: string): Post {
  const post = postFor(data, data.posts.get(id), personId);
  if (post.deletedAt !== null) throw new Refusal('FailedPrecondition', 'the post is deleted');
  return post;
}
