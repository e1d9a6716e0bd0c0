import type { ChatMessage } from '../chatMessage';

export const findReaction = (message: ChatMessage | undefined, reaction: string) =>
  message?.reactions.find((one) => one.reaction === reaction);

/** The signed-in user's reaction, or "". */
export const myReactionTo = (message: ChatMessage | undefined): string =>
  message?.reactions.find(({ hasReacted }) => hasReacted)?.reaction ?? '';

/** Sets the user's reaction, or removes it if `mine` is "". Each user has only one reaction per message. */
export function withMyReaction(message: ChatMessage, mine: string): ChatMessage {
  const others = message.reactions.flatMap((one) => {
    if (one.reaction === mine) return [];
    if (!one.hasReacted) return [one];
    return one.count > 1 ? [{ ...one, hasReacted: false, count: one.count - 1 }] : [];
  });
  if (!mine) return { ...message, reactions: others };
  const known = findReaction(message, mine);
  const count = (known?.count ?? 0) + (known?.hasReacted ? 0 : 1);
  return { ...message, reactions: [...others, { reaction: mine, hasReacted: true, count }] };
}
