import type { Id } from '../../../core/paging';
import type { PublicUser } from '../../../core/session/publicUser';
import type { ChatMessage, ChatMessageDraft } from './chatMessage';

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
  /** The newest stored message at that time: the sent one can only stand before it. */
  readonly after: Pick<ChatMessage, 'id' | 'createdAt'> | undefined;
  readonly attachmentIds: readonly Id[];
}

export function makeUnsentMessage(localId: Id, draft: ChatMessageDraft, author: PublicUser): UnsentMessage {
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
      component: undefined,
      replyContent: draft.repliedTo,
    },
  };
}

export const withStatus = (unsent: UnsentMessage, status: ChatMessage['status']): UnsentMessage => ({
  ...unsent,
  message: { ...unsent.message, status },
});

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
  const { after, attachmentIds } = goneOut;
  let copy: ChatMessage | undefined;
  for (const candidate of stored) {
    if (after && (candidate.id === after.id || candidate.createdAt < after.createdAt)) break;
    if (
      candidate.author.id === message.author.id &&
      candidate.content.trim() === draft.text.trim() &&
      (candidate.replyContent ?? draft.repliedTo)?.id === draft.repliedTo?.id &&
      candidate.attachments.map(({ id }) => id).join() === attachmentIds.join() &&
      !isTaken(candidate.id)
    )
      copy = candidate;
  }
  // The oldest one: a newer one may belong to a later send of the same words.
  return copy;
}
