import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import type { Chat } from './chat';

/** The other user in a direct chat; undefined until participants are loaded, or if the other account was deleted. */
export const findPartner = ({ chatType, participants }: Chat) =>
  chatType === 'SINGLE' ? participants.find(({ id }) => id !== locate(UserStore).value.user.id) : undefined;

/** For the other user's avatar. Until the participants are loaded, uses the chat's image, which is the same picture. */
export const partnerAvatar = (chat: Chat) =>
  findPartner(chat) ?? { id: chat.id, profileImage: chat.chatImage };
