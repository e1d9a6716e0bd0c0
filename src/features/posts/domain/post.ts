import type { Id } from '../../../core/paging';
import type { Person } from '../../../core/session/person';
import type { Reactions } from './reactions';

/** The back end's names of the post types. Analytics events use them too. */
export const postTypes = ['TEXT', 'IMAGE', 'VIDEO', 'LINK', 'POLL'] as const;
export type PostType = (typeof postTypes)[number];

export const textPostColors = ['none', 'blue', 'purple', 'yellow', 'red', 'green'] as const;
export type TextPostColor = (typeof textPostColors)[number];

/** The metadata that a linked web page provides for its preview. */
export interface LinkMetadata {
  readonly title: string;
  readonly description: string;
  readonly imageUrl: string;
  readonly host: string;
  readonly url: string;
}

export interface PollAnswer {
  readonly id: Id;
  readonly imageUrl: string;
  readonly votesCount: number;
}

interface TextPostContent {
  readonly type: 'TEXT';
  readonly text: string;
  readonly more: string;
  readonly color: TextPostColor;
}

interface ImagePostContent {
  readonly type: 'IMAGE';
  readonly url: string;
  readonly text: string;
}

export interface VideoPostContent {
  readonly type: 'VIDEO';
  readonly url: string;
  readonly thumbnailUrl: string;
  /** In whole seconds. */
  readonly duration: number;
  readonly text: string;
}

interface LinkPostContent {
  readonly type: 'LINK';
  readonly url: string;
  readonly metadata: LinkMetadata;
}

export interface PollPostContent {
  readonly type: 'POLL';
  readonly question: string;
  /** Left, right; either may be missing. */
  readonly answers: readonly PollAnswer[];
  readonly votesTotal: number;
  /** The answer that the signed-in user voted for, else "". */
  readonly votedAnswer: Id;
}

export type PostContent =
  | TextPostContent
  | ImagePostContent
  | VideoPostContent
  | LinkPostContent
  | PollPostContent;

export interface Post {
  readonly id: Id;
  readonly title: string;
  readonly createdAt: string;
  readonly shareLink: string;
  readonly deleted: boolean;
  readonly author: Person;
  /** "" for a post on a profile. `useCircle` returns the circle itself. */
  readonly circleId: Id;
  readonly content: PostContent;
  readonly reactions: Reactions;
  readonly saved: boolean;
  readonly counters: {
    readonly saves: number;
    readonly shares: number;
    readonly comments: number;
    readonly impressions: number;
  };
}
