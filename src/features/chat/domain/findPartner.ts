import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import type { Chat } from './chat';

/** The other one of a direct chat; undefined as long as nobody has told, and when there is none any more. */
export const findPartner = ({ chatType, participants }: Chat) =>
  chatType === 'SINGLE' ? participants.find(({ id }) => id !== locate(UserStore).value.user.id) : undefined;

/** What the other one looks like: the chat itself has their picture too. */
export const partnerFace = (chat: Chat) => findPartner(chat) ?? { id: chat.id, profileImage: chat.chatImage };
