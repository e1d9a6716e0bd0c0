import type { Id } from '../../../../core/paging';
import type { Person } from '../../../../core/session/person';
import type { ChatMessage, ChatMessageDraft } from '../chatMessage';

/** A message that was written here and isn't known to be stored. */
export interface UnsentMessage {
  /** Stays the same over every attempt, so that a resend never makes a second row. */
  readonly localId: Id;
  readonly draft: ChatMessageDraft;
  /** As it is drawn. */
  readonly message: ChatMessage;
  /** Set once it has gone out: the back end may have it, whether an answer comes or not. */
  readonly goneOut: GoneOut | undefined;
}

interface GoneOut {
  /** The newest stored message at that time, if there was one: the sent one can only be newer. */
  readonly afterId: Id;
  readonly afterTime: string;
  readonly attachmentIds: readonly Id[];
  /** Stored messages with the same words that came from other sends. */
  readonly otherIds: readonly Id[];
}

export function makeUnsentMessage(localId: Id, draft: ChatMessageDraft, author: Person): UnsentMessage {
  return {
    localId,
    draft,
    goneOut: undefined,
    message: {
      id: '',
      content: draft.text,
      createdAt: new Date().toISOString(),
      author,
      role: 'NONE',
      status: 'created',
      reactions: [],
      attachments: draft.attachments,
      embeds: [],
      component: draft.postId ? { type: 'POST', postId: draft.postId } : undefined,
      replyContent: draft.repliedTo,
    },
  };
}

export const withStatus = (unsent: UnsentMessage, status: ChatMessage['status']): UnsentMessage => ({
  ...unsent,
  message: { ...unsent.message, status },
});

/** This stored message is the copy of another send: after a new start only what is kept here tells the two apart. */
export function notCopiedTo(unsent: UnsentMessage, stored: ChatMessage): UnsentMessage {
  const { goneOut, draft } = unsent;
  if (!goneOut || !saysTheSame(stored, draft)) return unsent;
  return { ...unsent, goneOut: { ...goneOut, otherIds: [...goneOut.otherIds, stored.id] } };
}

const saysTheSame = ({ content, component }: ChatMessage, { text, postId }: ChatMessageDraft) =>
  content.trim() === text.trim() && (component?.type === 'POST' ? component.postId : undefined) === postId;

/**
 * Finds the stored copy of a message whose answer hasn't come, or never will. The back end doesn't tell which send a
 * message came from, so it is known by its author, what it says and its time. `isTaken` names copies of other sends.
 */
export function findStoredCopy(
  { message, draft, goneOut }: UnsentMessage,
  stored: readonly ChatMessage[],
  isTaken: (id: Id) => boolean,
): ChatMessage | undefined {
  if (!goneOut) return undefined;
  const { afterId, afterTime, attachmentIds, otherIds } = goneOut;
  const end = stored.findIndex(({ id, createdAt }) => id === afterId || createdAt < afterTime);
  // The oldest one: a newer one may belong to a later send of the same words.
  return stored
    .slice(0, end < 0 ? undefined : end)
    .findLast(
      (copy) =>
        copy.author.id === message.author.id &&
        saysTheSame(copy, draft) &&
        (copy.replyContent ?? draft.repliedTo)?.id === draft.repliedTo?.id &&
        copy.attachments.map(({ id }) => id).join() === attachmentIds.join() &&
        !otherIds.includes(copy.id) &&
        !isTaken(copy.id),
    );
}
