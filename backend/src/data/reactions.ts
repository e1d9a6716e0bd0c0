import { Refusal } from '../refusal.ts';

const known = [':heart:', ':thumbsdown:'] as const;
export type Reaction = (typeof known)[number];

/** What people think of a post or a comment. */
export interface Reactions {
  by: Map<string, Reaction>;
  /** Given by people whom this back end doesn't know one by one. */
  crowd: Partial<Record<Reaction, number>>;
}

/** Sets or takes back what a person thinks; answers whether that changed anything. */
export function react({ by }: Reactions, personId: string, reaction: string | undefined): boolean {
  if (reaction === undefined) return by.delete(personId);
  const wanted = known.find((each) => each === reaction);
  if (!wanted) throw new Refusal('InvalidArgument', 'this reaction is unknown');
  if (by.get(personId) === wanted) return false;
  by.set(personId, wanted);
  return true;
}

export function countReactions({ by, crowd }: Reactions): Record<Reaction, number> {
  const counts = { ':heart:': 0, ':thumbsdown:': 0, ...crowd };
  for (const reaction of by.values()) counts[reaction]++;
  return counts;
}
