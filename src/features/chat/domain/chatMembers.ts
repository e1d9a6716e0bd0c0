import { firstPage, type Id } from '../../../core/paging';
import { mapSuccess } from '../../../core/result';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import { getChatMembers, getChatParticipants } from '../data/chatsRepository';
import type { Chat } from './chat';

/** All at once: whoever looks for one of them must not stop at the first page. */
export const loadAllChatMembers = ({ id, participantsCount }: Pick<Chat, 'id' | 'participantsCount'>) =>
  mapSuccess(getChatMembers(id, firstPage(participantsCount)), (page) => page.items);

/** The other one of a direct chat; undefined when there is none any more. */
export const loadDirectChatPartner = (chatId: Id) =>
  mapSuccess(getChatParticipants(chatId, firstPage()), ({ items }) => findPartner(items));

export const findPartner = <User extends { readonly id: Id }>(participants: readonly User[]) =>
  participants.find(({ id }) => id !== locate(UserStore).value.user.id);
