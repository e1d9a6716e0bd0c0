import { askBefore } from '../../../../core/overlays/askBefore';
import { showActionSheet } from '../../../../core/overlays/showActionSheet';
import { tellByToast } from '../../../../core/overlays/tellFailure';
import { strings } from '../../../../localization/strings';
import type { Chat } from '../../domain/chat';
import { leaveChat } from '../../domain/chat_lists/leaveChat';

const textsFor = ({ chatType }: Chat) => {
  const { leaveGroupAction, leaveGroupConfirm, leaveChatAction, leaveChatConfirm } = strings();
  return chatType === 'GROUP'
    ? { deed: leaveGroupAction, question: leaveGroupConfirm }
    : { deed: leaveChatAction, question: leaveChatConfirm };
};

export async function askToLeaveChat(chat: Chat) {
  const { deed, question } = textsFor(chat);
  if (await askBefore(deed, question)) await tellByToast(leaveChat(chat.id));
}

export const showChatOptions = (chat: Chat) =>
  void showActionSheet([
    {
      label: textsFor(chat).deed,
      icon: 'assets/images/delete.webp',
      action: () => askToLeaveChat(chat),
    },
  ]);
