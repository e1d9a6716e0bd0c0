import type { Id, PaginatedList } from '../../../core/paging';
import type { Person } from '../../../core/session/person';
import type { ChatMessage, ChatRole } from './chatMessage';

export const chatTypes = ['SINGLE', 'CIRCLE', 'GROUP'] as const;
export type ChatType = (typeof chatTypes)[number];

/** A member of a direct or group chat. */
export interface ChatMember {
  readonly userId: Id;
  readonly role: ChatRole;
  readonly user: Person;
}

export interface Chat {
  readonly id: Id;
  readonly name: string;
  readonly chatType: ChatType;
  readonly chatImage: string;
  readonly participantsCount: number;
  /** "" for a direct or group chat. The circle itself is in the `CircleStore`: `useCircle`. */
  readonly circleId: Id;
  /** Often only the first ones. Empty until a response has contained them. */
  readonly participants: readonly Person[];
  /** The signed-in user's role in a group. Known once the group has been opened. */
  readonly myRole: ChatRole;
  /** By the signed-in user. */
  readonly isMuted: boolean;
}

/** An entry of a chat list. The chat itself is in the `ChatStore`: `useChat`. */
export interface ListedChat {
  readonly id: Id;
  readonly unreadMessagesCount: number;
  /** The latest ones, newest first. */
  readonly messages: PaginatedList<ChatMessage>;
}
