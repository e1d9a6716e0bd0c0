import { Refusal } from '../refusal.ts';

const known = [':heart:', ':thumbsdown:'] as const;
export type Reaction = (typeof known)[number];

/** Likes and dislikes of a post or a comment. */
export interface Reactions {
  by: Map<string, Reaction>;
  /** Additional reactions in the sample data, which belong to no person. */
  anonymousReactions: Partial<Record<Reaction, number>>;
}

/** Sets a person's reaction, or removes it if undefined. Returns true if that changed anything. */
export function react({ by }: Reactions, personId: string, reaction: string | undefined): boolean {
  if (reaction === undefined) return by.delete(personId);
  const wanted = known.find((each) => each === reaction);
  if (!wanted) throw new Refusal('InvalidArgument', 'this reaction is unknown');
  if (by.get(personId) === wanted) return false;
  by.set(personId, wanted);
  return true;
}

export function countReactions({ by, anonymousReactions }: Reactions): Record<Reaction, number> {
  const counts = { ':heart:': 0, ':thumbsdown:': 0, ...anonymousReactions };
  for (const reaction of by.values()) counts[reaction]++;
  return counts;
}
