import type { Id, PaginatedList } from '../../../core/paging';
import type { Person } from '../../../core/session/person';
import type { ChatMessage, ChatRole } from './chatMessage';

export const chatTypes = ['SINGLE', 'CIRCLE', 'GROUP'] as const;
export type ChatType = (typeof chatTypes)[number];

/** Somebody in a direct or group chat. */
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
  /** The circle itself is stored once for all: `useCircle`. "" for a direct or group chat. */
  readonly circleId: Id;
  /** The first of them; none as long as no answer has brought them. */
  readonly participants: readonly Person[];
  /** The signed-in user's own in a group, once it has been opened. */
  readonly myRole: ChatRole;
  /** By the signed-in user. */
  readonly isMuted: boolean;
}

/** A chat as one of the lists holds it. The chat itself is stored once for all: `useChat`. */
export interface ListedChat {
  readonly id: Id;
  readonly unreadMessagesCount: number;
  /** The newest, newest first. */
  readonly messages: PaginatedList<ChatMessage>;
}
