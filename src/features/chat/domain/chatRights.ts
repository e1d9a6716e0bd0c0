import type { Circle } from '../../circles/domain/circle';
import type { ChatType } from './chat';
import { isDocument, type ChatRole } from './chatMessage';
import type { ChatMessageListItem } from './open_chat/messageRows';

/** Whether the user may write in the chat of this circle. Their role there decides first, then the circle's rights. */
export function canSendMessages({ role, roles, permissions }: Circle): boolean {
  const roleAllows = role === 'DIRECTOR' || (roles.roles[0]?.permissions.canSendMsg ?? true);
  return roleAllows && permissions.canSendMsg;
}

export type MessageAction =
  | 'resend'
  | 'reply'
  | 'copy'
  | 'save'
  | 'ban'
  | 'delete'
  | 'deleteMultiple'
  | 'report';

interface Standing {
  readonly chatType: ChatType;
  /** Of a circle's chat. */
  readonly circle?: Circle;
  /** The signed-in user's role in a group chat. */
  readonly myRole?: ChatRole;
}

/** What the signed-in user can do with a message, in the order of its menu. */
export function messageActions(
  { message, isMine }: Pick<ChatMessageListItem, 'message' | 'isMine'>,
  { chatType, circle, myRole }: Standing,
): readonly MessageAction[] {
  if (message.status === 'notSent') return ['resend', 'delete'];
  if (!message.id) return [];
  const hasPdf = message.attachments.some(isDocument);
  if (chatType === 'SINGLE' && hasPdf) return [isMine ? 'delete' : 'report'];
  const managesMessages = circle ? circle.permissions.canManageMessages : myRole === 'DIRECTOR';
  const offered: [MessageAction, boolean][] = [
    ['reply', true],
    ['copy', message.content !== ''],
    ['save', message.attachments.length > 0],
    ['ban', !isMine && circle?.permissions.canManageUsers === true],
    ['delete', isMine || managesMessages],
    ['deleteMultiple', !isMine && managesMessages],
    ['report', !isMine],
  ];
  return offered.flatMap(([action, isOffered]) => (isOffered ? [action] : []));
}
