import { useEffect } from 'react';
import type { Id } from '../../../../core/paging';
import { useStore } from '../../../../core/state/useStore';
import { locate } from '../../../../dependency_injection/locator';
import { OpenedChats } from '../../domain/open_chat/OpenedChats';

export function useHasUnsentMessages(chatId: Id): boolean {
  const openedChats = locate(OpenedChats);
  useEffect(() => openedChats.restoreUnsentMark(chatId), [openedChats, chatId]);
  return useStore(openedChats.idsWithUnsentMessages).includes(chatId);
}
