import type { Person, Reactions } from '../posts/postShapes';

/** What the parts read of comments. The app's own fit. */
export type CommentSummary = {
  readonly id: string;
  readonly author: Person;
  readonly text: string;
  readonly reactions: Reactions;
  readonly repliesCount: number;
};

export type Comment = CommentSummary & {
  readonly deleted: boolean;
  readonly attachments: readonly { readonly url: string }[];
};
