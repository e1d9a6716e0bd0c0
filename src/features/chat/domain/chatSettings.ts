import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import type { Id } from '../../../core/paging';
import { success } from '../../../core/result';
import { nextLogicalTime } from '../../../core/state/OptimisticStore';
import { locate } from '../../../dependency_injection/locator';
import { getChatSettings, updateChatSettings } from '../data/chatsRepository';
import { ChatStore } from './ChatStore';

/** Loads whether the signed-in user has muted the chat. */
export async function loadChatSettings(chatId: Id) {
  const requestedAt = nextLogicalTime();
  const result = await getChatSettings(chatId);
  if ('value' in result)
    locate(ChatStore).confirm(chatId, 'muted', (chat) => ({ ...chat, ...result.value }), requestedAt);
  return result;
}

/** Optimistic for direct chats. Others show the change once the back end has confirmed it. */
export const setChatMuted = (chatId: Id, isMuted: boolean) =>
  locate(ChatStore).update(chatId, 'muted', {
    apply: (chat) => ({ ...chat, isMuted }),
    // `update` would reload the chat after a lost response, but that doesn't include `isMuted`.
    send: () =>
      checkAfterLostResponse(updateChatSettings(chatId, { isMuted }), async () => {
        const result = await getChatSettings(chatId);
        return 'value' in result && result.value.isMuted === isMuted ? success(undefined) : undefined;
      }),
    waitForResponse: locate(ChatStore).get(chatId)?.chatType !== 'SINGLE',
  });

/** Renames a group for all its members. If the name is empty, the back end names it after its members. */
export async function renameChat(chatId: Id, name: string) {
  const chats = locate(ChatStore);
  const result = await chats.update(chatId, 'name', {
    apply: (chat) => ({ ...chat, name: name.trim() || chat.name }),
    send: () => updateChatSettings(chatId, { name: name.trim() }),
  });
  if ('value' in result && !name.trim()) await chats.load(chatId);
  return result;
}
