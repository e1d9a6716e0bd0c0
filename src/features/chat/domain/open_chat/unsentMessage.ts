import type { Id } from '../../../../core/paging';
import type { Person } from '../../../../core/session/person';
import type { ChatMessage, ChatMessageDraft } from '../chatMessage';

/** A message written here that isn't known to be stored. */
export interface UnsentMessage {
  /** The same for all attempts, so that a retry doesn't add a second row. */
  readonly localId: Id;
  readonly draft: ChatMessageDraft;
  /** As shown in the chat. */
  readonly message: ChatMessage;
  /** Set once the request was sent: the back end may have the message even if no response arrives. */
  readonly sendAttempt: SendAttempt | undefined;
}

interface SendAttempt {
  /** The newest stored message when the request started, or "". The stored copy can only be newer. */
  readonly afterId: Id;
  readonly afterTime: string;
  readonly attachmentIds: readonly Id[];
  /** Stored messages with the same text that came from other requests. */
  readonly otherIds: readonly Id[];
}

export function makeUnsentMessage(localId: Id, draft: ChatMessageDraft, author: Person): UnsentMessage {
  return {
    localId,
    draft,
    sendAttempt: undefined,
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

/** Records that `stored` came from another request. After an app restart, nothing else distinguishes the two. */
export function excludeCopy(unsent: UnsentMessage, stored: ChatMessage): UnsentMessage {
  const { sendAttempt, draft } = unsent;
  if (!sendAttempt || !hasSameContent(stored, draft)) return unsent;
  return { ...unsent, sendAttempt: { ...sendAttempt, otherIds: [...sendAttempt.otherIds, stored.id] } };
}

const hasSameContent = ({ content, component }: ChatMessage, { text, postId }: ChatMessageDraft) =>
  content.trim() === text.trim() && (component?.type === 'POST' ? component.postId : undefined) === postId;

/**
 * Finds the stored copy of a message whose send request got no response yet. Stored messages don't identify the request
 * they came from, so the copy is matched by author, content and time. `isTaken` returns true for messages that came from
 * other requests.
 */
export function findStoredCopy(
  { message, draft, sendAttempt }: UnsentMessage,
  storedMessages: readonly ChatMessage[],
  isTaken: (id: Id) => boolean,
): ChatMessage | undefined {
  if (!sendAttempt) return undefined;
  const { afterId, afterTime, attachmentIds, otherIds } = sendAttempt;
  const endIndex = storedMessages.findIndex(({ id, createdAt }) => id === afterId || createdAt < afterTime);
  // Take the oldest match: a newer one may come from a later send of the same text.
  return storedMessages
    .slice(0, endIndex < 0 ? undefined : endIndex)
    .findLast(
      (copy) =>
        copy.author.id === message.author.id &&
        hasSameContent(copy, draft) &&
        (copy.replyContent ?? draft.repliedTo)?.id === draft.repliedTo?.id &&
        copy.attachments.map(({ id }) => id).join() === attachmentIds.join() &&
        !otherIds.includes(copy.id) &&
        !isTaken(copy.id),
    );
}
