import type { Id, PaginatedList } from '../../../core/paging';
import type { PublicUser } from '../../../core/session/publicUser';
import type { ChatMessage } from './chatMessage';

export const chatTypes = ['SINGLE', 'CIRCLE', 'GROUP'] as const;
export type ChatType = (typeof chatTypes)[number];

export interface Chat {
  readonly id: Id;
  readonly name: string;
  readonly chatType: ChatType;
  readonly chatImage: string;
  readonly participantsCount: number;
  readonly unreadMessagesCount: number;
  /** The circle itself is kept once for all: `useCircle`. "" for a direct or group chat. */
  readonly circleId: Id;
  /** The first of them; none when the chat came without. */
  readonly participants: readonly PublicUser[];
  /** The newest, newest first. */
  readonly messages: PaginatedList<ChatMessage>;
}
