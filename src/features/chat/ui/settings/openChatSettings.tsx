import { logTap } from '../../../../core/analytics/events';
import { openPage } from '../../../../core/navigation/navigation';
import { openSheet } from '../../../../core/overlays/overlays';
import type { Chat } from '../../domain/chat';
import { CircleChatSheet } from './CircleChatSheet';
import { DirectChatSheet } from './DirectChatSheet';

/** Opens the settings of a chat. Returns true if the user has left the chat there. */
export async function openChatSettings({ id: chatId, chatType, circleId }: Chat): Promise<boolean> {
  if (chatType === 'GROUP') return (await openPage('GroupSettings', { chatId })) === 'groupAbandoned';
  logTap('chat_settings_tap');
  const result = await openSheet<'didLeftCircle'>((close) =>
    chatType === 'CIRCLE' ? (
      <CircleChatSheet chatId={chatId} circleId={circleId} onClose={close} />
    ) : (
      <DirectChatSheet chatId={chatId} onClose={() => close()} />
    ),
  );
  return result === 'didLeftCircle';
}
