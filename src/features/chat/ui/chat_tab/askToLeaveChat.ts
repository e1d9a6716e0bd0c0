import type { Id } from '../../../../core/paging';
import { askToConfirm } from '../../../../core/overlays/askToConfirm';
import { showActionSheet } from '../../../../core/overlays/showActionSheet';
import { withFailureToast } from '../../../../core/overlays/withFailureMessage';
import { strings } from '../../../../localization/strings';
import { locate } from '../../../../dependency_injection/locator';
import { leaveChat } from '../../domain/chat_lists/leaveChat';
import { ChatStore } from '../../domain/ChatStore';

const getLeaveTexts = (chatId: Id) => {
  const { leaveGroupAction, leaveGroupConfirm, leaveChatAction, leaveChatConfirm } = strings();
  return locate(ChatStore).get(chatId)?.chatType === 'GROUP'
    ? { title: leaveGroupAction, question: leaveGroupConfirm }
    : { title: leaveChatAction, question: leaveChatConfirm };
};

/** Returns true if the user has left the chat. */
export async function askToLeaveChat(chatId: Id): Promise<boolean> {
  const { title, question } = getLeaveTexts(chatId);
  const isSure = await askToConfirm({ confirmLabel: strings().yesLeave, title, text: question });
  return isSure && 'value' in (await withFailureToast(leaveChat(chatId)));
}

export const showChatOptions = (chatId: Id) =>
  void showActionSheet([
    {
      label: getLeaveTexts(chatId).title,
      icon: 'assets/images/delete.webp',
      action: () => askToLeaveChat(chatId),
    },
  ]);
