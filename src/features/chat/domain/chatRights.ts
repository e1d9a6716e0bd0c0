import type { Circle } from '../../circles/domain/circle';
import { mayManageMembers, mayChat, mayDeleteOthersMessages } from '../../circles/domain/circleRights';
import type { ChatType } from './chat';
import { isDocument, type ChatRole } from './chatMessage';
import type { ChatMessageListItem } from './open_chat/messageRows';

export type MessageAction =
  | 'resend'
  | 'reply'
  | 'copy'
  | 'save'
  | 'ban'
  | 'delete'
  | 'deleteMultiple'
  | 'report';

interface ChatAccess {
  readonly chatType: ChatType;
  /** Only for a circle's chat. */
  readonly circle?: Circle;
  /** The signed-in user's role in a direct or group chat. */
  readonly myRole?: ChatRole;
}

/** The actions that the signed-in user can take on a message, in menu order. */
export function messageActions(
  { message, isMine }: Pick<ChatMessageListItem, 'message' | 'isMine'>,
  { chatType, circle, myRole }: ChatAccess,
): readonly MessageAction[] {
  if (message.status === 'notSent') return ['resend', 'delete'];
  if (!message.id) return [];
  const hasPdf = message.attachments.some(isDocument);
  if (chatType === 'SINGLE' && hasPdf) return [isMine ? 'delete' : 'report'];
  const canDeleteOthersMessages = circle
    ? mayDeleteOthersMessages(circle)
    : chatType === 'GROUP' && myRole === 'DIRECTOR';
  const menuActions: [MessageAction, boolean][] = [
    ['reply', mayChat(circle)],
    ['copy', message.content !== ''],
    ['save', message.attachments.some((attachment) => !isDocument(attachment))],
    ['ban', !isMine && mayManageMembers(circle)],
    ['delete', isMine || canDeleteOthersMessages],
    ['deleteMultiple', !isMine && canDeleteOthersMessages],
    ['report', !isMine],
  ];
  return menuActions.flatMap(([action, isOffered]) => (isOffered ? [action] : []));
}
