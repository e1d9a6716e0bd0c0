/*
 * Decides whether a person may write in a chat, either for a finished message or in general.
 * `checkWriting` throws a refusal for the first rule that a message breaks; `mayWriteIn` gives a
 * plain yes or no and needs no message. The rights in a circle and the obstacles between two
 * people are shared by both ways.
 */
import { type Chat, circleOfChat, otherIn, participantIn } from '../../data/chats.ts';
import { holdsBlacklistedWord, rightsIn } from '../../data/circles.ts';
import type { Data } from '../../data/data.ts';
import type { NewMessage } from '../../data/messages.ts';
import { blockedEitherWay } from '../../data/people.ts';
import { Refusal } from '../../refusal.ts';

/**
 * Only builds the error; callers have to throw it.
 */
const refuse = (why: string) => new Refusal('FailedPrecondition', why);

/** Refuses a message that its author may not send. The app has an error text for `PermissionDenied` only. */
export function checkWriting(data: Data, chat: Chat, written: NewMessage) {
  const writerId = written.authorId;
  if (!participantIn(chat, writerId)) throw refuse('not a participant');
  checkCircle(data, chat, written);
  // For a chat without a single other person `otherIn` may give undefined, which the parameter's
  // default turns into "no obstacle".
  const reason = directMessageObstacle(data, writerId, otherIn(chat, writerId));
  if (reason) throw refuse(reason);
}

/** Returns why a person can't send direct messages to another; undefined if they can. */
export function directMessageObstacle(data: Data, writerId: string, otherId = ''): string | undefined {
  if (!otherId) return undefined;
  if (blockedEitherWay(data, writerId, otherId)) return 'one has blocked the other';
  const other = data.people.get(otherId);
  if (!other) return 'the other one has left Ombrel';
  // Asks whether the recipient follows the writer, not the reverse. That ann follows ben doesn't
  // let her write to him if he has this setting.
  if (other.onlyMessagesFromFollowed && !data.follows.has(otherId, writerId))
    return 'takes messages only from people whom they follow';
  return undefined;
}

/**
 * Leaves out participation and the rules on files, links and words, so `checkWriting` can still
 * refuse a message after this returned true.
 */
export function mayWriteIn(data: Data, chat: Chat, writerId: string): boolean {
  const circle = circleOfChat(data, chat);
  if (circle) return rightsIn(circle, writerId).canSendMsg;
  return !directMessageObstacle(data, writerId, otherIn(chat, writerId));
}

function checkCircle(data: Data, chat: Chat, { authorId, content, attachmentIds }: NewMessage) {
  const circle = circleOfChat(data, chat);
  if (!circle) return;
  const rights = rightsIn(circle, authorId);
  // Comes before the content rules, so somebody without the right to write gets `PermissionDenied`
  // even if the text also holds a forbidden link.
  if (!rights.canSendMsg) throw new Refusal('PermissionDenied', 'writing is switched off here');
  if (attachmentIds?.length && !rights.canAttachFiles) throw refuse('files are not allowed here');
  if (/https?:\/\//i.test(content) && !rights.canEmbedLinks) throw refuse('links are not allowed here');
  if (holdsBlacklistedWord(circle, content)) throw refuse('the message holds a blacklisted word');
}
