import { randomUUID } from 'node:crypto';
import { requireFound, Refusal } from '../refusal.ts';
import { canSeeContent } from './circles.ts';
import type { Comment } from './comments.ts';
import type { Data } from './data.ts';
import { insertChronologically } from './insertChronologically.ts';
import { countReactions, type Reactions } from './reactions.ts';

export interface Post {
  id: string;
  /** The last part of the post's link. */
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
  /** Additional saves in the sample data, which belong to no person. */
  anonymousSaves: number;
  /** Each person's chosen answer of a poll. */
  votes: Map<string, string>;
  shares: number;
  impressions: number;
  /** Milliseconds for which users looked at the post and at its comments. */
  screenTime: { content: number; comments: number };
  /** Top-level comments, oldest first. */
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
  /** Additional votes in the sample data, which belong to no person. */
  anonymousVotes: number;
}

/** All posts, indexed by id, short id and circle. */
export class Posts {
  /** Oldest first. */
  readonly all: Post[] = [];
  #byId = new Map<string, Post>();
  #byShortId = new Map<string, Post>();
  #byCircle = new Map<string, Post[]>();

  add(post: Post) {
    insertChronologically(this.all, post);
    this.#byId.set(post.id, post);
    this.#byShortId.set(post.shortId, post);
    const circlePosts = this.#byCircle.get(post.circleId) ?? [];
    insertChronologically(circlePosts, post);
    this.#byCircle.set(post.circleId, circlePosts);
  }

  get = (id: string) => this.#byId.get(id);
  getByShortId = (shortId: string) => this.#byShortId.get(shortId);
  /** Oldest first. Omits deleted posts, except for `cursorId`, after which the next page begins. */
  ofCircle = (circleId: string, cursorId?: string) =>
    this.#byCircle.get(circleId)?.filter(({ id, deletedAt }) => deletedAt === null || id === cursorId) ?? [];
}

export function addPost(data: Data, fields: Pick<Post, 'authorId' | 'content'> & Partial<Post>): Post {
  const post: Post = {
    id: randomUUID(),
    shortId: randomUUID().replaceAll('-', '').slice(0, 10),
    circleId: '',
    title: '',
    createdAt: data.now(),
    deletedAt: null,
    reactions: { byPerson: new Map(), anonymousReactions: {} },
    saves: new Map(),
    anonymousSaves: 0,
    votes: new Map(),
    shares: 0,
    impressions: 0,
    screenTime: { content: 0, comments: 0 },
    comments: [],
    pinnedCommentId: '',
    ...fields,
  };
  data.posts.add(post);
  return post;
}

export const countLikes = ({ reactions }: Post) => countReactions(reactions)[':heart:'];

/** Only members can see the posts of a private circle. */
export function canSeePost(data: Data, post: Post, personId: string): boolean {
  const circle = data.circles.get(post.circleId);
  return !circle || canSeeContent(circle, personId);
}

/** Returns a post, which may be deleted. Refuses if this person may not see it. */
export function getReadablePost(data: Data, post: Post | undefined, personId: string): Post {
  const existingPost = requireFound(post, 'post');
  if (!canSeePost(data, existingPost, personId))
    throw new Refusal('PermissionDenied', 'not a member of its circle');
  return existingPost;
}

/** Like `getReadablePost`, but also refuses deleted posts. */
export function getUndeletedPost(data: Data, id: string, personId: string): Post {
  const post = getReadablePost(data, data.posts.get(id), personId);
  if (post.deletedAt !== null) throw new Refusal('FailedPrecondition', 'the post is deleted');
  return post;
}
