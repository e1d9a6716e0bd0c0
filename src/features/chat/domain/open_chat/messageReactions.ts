import type { ChatMessage } from '../chatMessage';

export const findReaction = (message: ChatMessage | undefined, reaction: string) =>
  message?.reactions.find((other) => other.reaction === reaction);

/** The signed-in user's reaction, or "". */
export const getMyReaction = (message: ChatMessage | undefined): string =>
  message?.reactions.find(({ hasReacted }) => hasReacted)?.reaction ?? '';

/** Sets the user's reaction, or removes it if `myReaction` is "". Each user has only one reaction per message. */
export function withMyReaction(message: ChatMessage, myReaction: string): ChatMessage {
  const others = message.reactions.flatMap((other) => {
    if (other.reaction === myReaction) return [];
    if (!other.hasReacted) return [other];
    return other.count > 1 ? [{ ...other, hasReacted: false, count: other.count - 1 }] : [];
  });
  if (!myReaction) return { ...message, reactions: others };
  const existing = findReaction(message, myReaction);
  const count = (existing?.count ?? 0) + (existing?.hasReacted ? 0 : 1);
  return { ...message, reactions: [...others, { reaction: myReaction, hasReacted: true, count }] };
}
