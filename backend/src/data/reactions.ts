import { Refusal } from '../refusal.ts';

const allReactions = [':heart:', ':thumbsdown:'] as const;
export type Reaction = (typeof allReactions)[number];

/** Likes and dislikes of a post or a comment. */
export interface Reactions {
  byPerson: Map<string, Reaction>;
  /** Additional reactions in the sample data, which belong to no person. */
  anonymousReactions: Partial<Record<Reaction, number>>;
}

/** Sets a person's reaction, or removes it if undefined. Returns true if that changed anything. */
export function setReaction(
  { byPerson }: Reactions,
  personId: string,
  reaction: string | undefined,
): boolean {
  if (reaction === undefined) return byPerson.delete(personId);
  const knownReaction = allReactions.find((each) => each === reaction);
  if (!knownReaction) throw new Refusal('InvalidArgument', 'this reaction is unknown');
  if (byPerson.get(personId) === knownReaction) return false;
  byPerson.set(personId, knownReaction);
  return true;
}

export function countReactions({ byPerson, anonymousReactions }: Reactions): Record<Reaction, number> {
  const counts = { ':heart:': 0, ':thumbsdown:': 0, ...anonymousReactions };
  for (const reaction of byPerson.values()) counts[reaction]++;
  return counts;
}
