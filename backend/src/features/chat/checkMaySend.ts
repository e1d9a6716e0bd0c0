/*
 * Holds the rules for who may write in a chat. `checkMaySend` tests a concrete message and throws
 * at the first broken rule, whereas `maySendIn` only tells whether the person may write there,
 * without looking at participation or content. Both rely on the sender's rights in a circle and on
 * `findDirectMessageObstacle` between two people.
 */
import { type Chat, circleOfChat, otherParticipantId, findParticipant } from '../../data/chats.ts';
import { containsBlacklistedWord, rightsIn } from '../../data/circles.ts';
import type { Data } from '../../data/data.ts';
import type { NewMessage } from '../../data/messages.ts';
import { isBlockedEitherWay } from '../../data/people.ts';
import { Refusal } from '../../refusal.ts';

const createRefusal = (reason: string) => new Refusal('FailedPrecondition', reason);

/**
 * Refuses a message that its author may not send. `PermissionDenied` is only for a missing right to write, because the
 * app then shows that chatting was disabled.
 */
export function checkMaySend(data: Data, chat: Chat, message: NewMessage) {
  // Participation is checked first, so an outsider learns nothing about the circle's rules or a
  // block.
  const senderId = message.authorId;
  if (!findParticipant(chat, senderId)) throw createRefusal('not a participant');
  checkCircleRules(data, chat, message);
  const reason = findDirectMessageObstacle(data, senderId, otherParticipantId(chat, senderId));
  if (reason) throw createRefusal(reason);
}

/** Returns why a person can't send direct messages to another; undefined if they can. */
export function findDirectMessageObstacle(data: Data, senderId: string, otherId = ''): string | undefined {
  // No other person means that there is nobody who could object.
  if (!otherId) return undefined;
  if (isBlockedEitherWay(data, senderId, otherId)) return 'one has blocked the other';
  const other = data.people.get(otherId);
  if (!other) return 'the other one has left Ombrel';
  // The order of the ids matters: the recipient must follow the sender. If ben has this setting,
  // ann may write to him only if `follows` has (ben, ann).
  if (other.onlyMessagesFromFollowed && !data.follows.has(otherId, senderId))
    return 'takes messages only from people whom they follow';
  return undefined;
}

/**
 * In a circle its rights alone decide, so a block between two members plays no part here.
 */
export function maySendIn(data: Data, chat: Chat, senderId: string): boolean {
  const circle = circleOfChat(data, chat);
  if (circle) return rightsIn(circle, senderId).canSendMsg;
  return !findDirectMessageObstacle(data, senderId, otherParticipantId(chat, senderId));
}

function checkCircleRules(data: Data, chat: Chat, { authorId, content, attachmentIds }: NewMessage) {
  const circle = circleOfChat(data, chat);
  if (!circle) return;
  const rights = rightsIn(circle, authorId);
  if (!rights.canSendMsg) throw new Refusal('PermissionDenied', 'writing is switched off here');
  if (attachmentIds?.length && !rights.canAttachFiles) throw createRefusal('files are not allowed here');
  // Finds a link anywhere in the text and in any case, but only with its scheme: a bare host name
  // passes.
  if (/https?:\/\//i.test(content) && !rights.canEmbedLinks)
    throw createRefusal('links are not allowed here');
  if (containsBlacklistedWord(circle, content)) throw createRefusal('the message holds a blacklisted word');
}
