import type { Person, Reactions } from '../posts/postShapes';

/** The fields of a comment that this package's components use. The app's comment entity has them all. */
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
