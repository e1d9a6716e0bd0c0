import type { Id } from '../../../../core/paging';
import { askBefore } from '../../../../core/overlays/askBefore';
import { showActionSheet } from '../../../../core/overlays/showActionSheet';
import { tellByToast } from '../../../../core/overlays/tellFailure';
import { strings } from '../../../../localization/strings';
import { locate } from '../../../../dependency_injection/locator';
import { leaveChat } from '../../domain/chat_lists/leaveChat';
import { ChatStore } from '../../domain/ChatStore';

const textsFor = (chatId: Id) => {
  const { leaveGroupAction, leaveGroupConfirm, leaveChatAction, leaveChatConfirm } = strings();
  return locate(ChatStore).get(chatId)?.chatType === 'GROUP'
    ? { deed: leaveGroupAction, question: leaveGroupConfirm }
    : { deed: leaveChatAction, question: leaveChatConfirm };
};

/** Returns true if the user has left the chat. */
export async function askToLeaveChat(chatId: Id): Promise<boolean> {
  const { deed, question } = textsFor(chatId);
  const isSure = await askBefore({ deed: strings().yesLeave, title: deed, text: question });
  return isSure && 'value' in (await tellByToast(leaveChat(chatId)));
}

export const showChatOptions = (chatId: Id) =>
  void showActionSheet([
    {
      label: textsFor(chatId).deed,
      icon: 'assets/images/delete.webp',
      action: () => askToLeaveChat(chatId),
    },
  ]);
