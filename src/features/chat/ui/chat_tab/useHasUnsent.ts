import { useEffect } from 'react';
import type { Id } from '../../../../core/paging';
import { useStore } from '../../../../core/state/useStore';
import { locate } from '../../../../dependency_injection/locator';
import { OpenedChats } from '../../domain/open_chat/OpenedChats';

export function useHasUnsent(chatId: Id): boolean {
  const opened = locate(OpenedChats);
  useEffect(() => opened.restoreUnsentMark(chatId), [opened, chatId]);
  return useStore(opened.unsent).includes(chatId);
}
