import { readInt, type JsonObject } from '../../../core/json';

/** The reactions to posts and comments, with the back end's codes for them. */
export const reactionCodes = { like: ':heart:', dislike: ':thumbsdown:' } as const;
export type Reaction = keyof typeof reactionCodes;
export type MyReaction = Reaction | 'none';

export interface Reactions {
  readonly mine: MyReaction;
  readonly likes: number;
  readonly dislikes: number;
}

/** `code` is the signed-in user's own reaction, `counts` has the totals of all users. */
export const parseReactions = (code: string, counts: JsonObject): Reactions => ({
  mine: code === reactionCodes.like ? 'like' : code === reactionCodes.dislike ? 'dislike' : 'none',
  likes: readInt(counts, reactionCodes.like),
  dislikes: readInt(counts, reactionCodes.dislike),
});

/** Replaces the user's reaction to a post or comment, and adjusts the counts. */
export function withReaction<Item extends { readonly reactions: Reactions }>(
  item: Item,
  mine: MyReaction,
): Item {
  const { reactions } = item;
  if (reactions.mine === mine) return item;
  const change = (count: number, reaction: Reaction) =>
    Math.max(0, count - Number(reactions.mine === reaction)) + Number(mine === reaction);
  const [likes, dislikes] = [change(reactions.likes, 'like'), change(reactions.dislikes, 'dislike')];
  return { ...item, reactions: { mine, likes, dislikes } };
}
