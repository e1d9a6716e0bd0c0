import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { CenteredLoader } from 'ombrel_ui_components/src/notices/CenteredLoader';
import { InputDisabledNotice } from 'ombrel_ui_components/src/notices/InputDisabledNotice';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useIsPageFocused } from 'ombrel_ui_components/src/visibility/useIsPageFocused';
import { useClosePage } from '../../../core/navigation/navigation';
import type { Id } from '../../../core/paging';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStore } from '../../../core/state/useStore';
import { useStrings } from '../../../localization/strings';
import { WithMainBar } from '../../app_shell/ui/shared/WithMainBar';
import { mayAttachFiles, mayChat, mayReactToMessages } from '../../circles/domain/circleRights';
import { useCircle } from '../../circles/domain/CircleStore';
import type { Chat } from '../domain/chat';
import { messageActions } from '../domain/chatRights';
import { useChat } from '../domain/ChatStore';
import type { ChatOrigin } from '../domain/trackChatEvents';
import { ChatHeader } from './ChatHeader';
import { ChatPresenter } from './ChatPresenter';
import { ChatInputBar } from './composer/ChatInputBar';
import { MessageMenu, type OpenMenu } from './menu/MessageMenu';
import { ChatMessageList } from './message_list/ChatMessageList';
import { useTimezoneOffset } from './useTimezoneOffset';

interface Props {
  chatId: Id;
  origin?: ChatOrigin;
  isWriting?: boolean;
}

/** For chats of any kind, opened from a list or a link. */
export default function ChatPage({ chatId, origin, isWriting }: Props) {
  const [{ isOpen }, presenter] = usePresenter(ChatPresenter, chatId, origin, useClosePage());
  const chat = useChat(chatId);
  if (isOpen && chat) return <OpenChat {...{ chat, presenter, isWriting }} />;
  return (
    <View style={styles.page}>
      <WithMainBar tab="chat">
        <View style={styles.column}>
          <OmbrelAppBar />
          <CenteredLoader />
        </View>
      </WithMainBar>
    </View>
  );
}

interface OpenChatProps {
  chat: Chat;
  presenter: ChatPresenter;
  isWriting?: boolean;
}

function OpenChat({ chat, presenter, isWriting }: OpenChatProps) {
  const { messages } = presenter;
  const circle = useCircle(chat.circleId);
  const timezoneOffset = useTimezoneOffset();
  const { chatDisabledOrNoPermission } = useStrings();
  const [menu, setMenu] = useState<OpenMenu & { readonly openedAt: number }>();
  const mayReact = mayReactToMessages(circle);
  const actions = menu ? messageActions(menu.item, { ...chat, circle }) : [];

  const isInFront = useIsPageFocused();
  useEffect(() => (isInFront ? messages.markReadWhileInFront() : undefined), [isInFront, messages]);
  const wasRemoved = useStore(messages.wasRemoved);
  useEffect(() => {
    if (isInFront && wasRemoved) void presenter.reportRemoval();
  }, [isInFront, wasRemoved, presenter]);

  return (
    <AboveKeyboard style={styles.page}>
      <WithMainBar tab="chat">
        <View style={styles.column}>
          <ChatHeader chat={chat} onSettings={() => void presenter.openSettings()} />
          <ChatMessageList
            // Renders a new list when the time zone changes, as this changes all times and dates.
            key={timezoneOffset}
            messages={messages}
            chatType={chat.chatType}
            taps={{
              onDoubleTap: mayReact ? presenter.like : () => {},
              onMenu: (item, position) => setMenu({ item, position, openedAt: Date.now() }),
            }}
          />
          {!mayChat(circle) ? (
            <InputDisabledNotice message={chatDisabledOrNoPermission} />
          ) : (
            <ChatInputBar
              draft={messages.draft}
              autoFocus={isWriting}
              panel={presenter.attachmentPanel}
              canAttach={mayAttachFiles(circle)}
              groupId={chat.chatType === 'GROUP' ? chat.id : undefined}
              onSend={() => void presenter.send()}
            />
          )}
        </View>
      </WithMainBar>
      {/* A message in flight has no actions yet. */}
      {menu && actions.length > 0 && (
        <MessageMenu
          key={menu.openedAt}
          {...menu}
          actions={actions}
          chatType={chat.chatType}
          presenter={presenter}
          mayReact={mayReact}
          // Another menu may have been opened while this one faded out.
          onClose={() => setMenu((current) => (current === menu ? undefined : current))}
        />
      )}
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: { flex: 1, ...readingColumn },
});
