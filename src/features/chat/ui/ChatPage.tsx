import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { InputDisabledNotice } from 'ombrel_ui_components/src/notices/InputDisabledNotice';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useIsInFront } from 'ombrel_ui_components/src/visibility/useIsInFront';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import { mayAttachFiles, mayChat } from '../../circles/domain/circleRights';
import { useCircle } from '../../circles/domain/CircleStore';
import type { Chat } from '../domain/chat';
import { messageActions } from '../domain/chatRights';
import { ChatHeader } from './ChatHeader';
import { ChatPresenter } from './ChatPresenter';
import { ChatInputBar } from './composer/ChatInputBar';
import { MessageMenu, type OpenMenu } from './menu/MessageMenu';
import { ChatMessageList } from './message_list/ChatMessageList';

/** An open chat of any kind. */
export default function ChatPage({ chat }: { chat: Chat }) {
  const [{ myRole, partner }, presenter] = usePresenter(ChatPresenter, chat);
  const { messages } = presenter;
  const circle = useCircle(chat.circleId);
  const canAttach = mayAttachFiles(circle);
  const { chatDisabledOrNoPermission } = useStrings();
  const [menu, setMenu] = useState<OpenMenu>();
  const actions = menu ? messageActions(menu.item, { chatType: chat.chatType, circle, myRole }) : [];

  const isInFront = useIsInFront();
  useEffect(() => (isInFront ? messages.show() : undefined), [isInFront, messages]);

  return (
    <AboveKeyboard style={styles.page}>
      <ChatHeader chat={chat} partner={partner} />
      <ChatMessageList
        messages={messages}
        chatType={chat.chatType}
        taps={{ onDoubleTap: presenter.like, onMenu: (item, place) => setMenu({ item, place }) }}
      />
      {!mayChat(circle) ? (
        <InputDisabledNotice message={chatDisabledOrNoPermission} />
      ) : (
        <ChatInputBar
          chat={chat}
          messages={messages}
          canAttach={canAttach}
          onAttach={() => void presenter.attach(canAttach)}
          onSend={presenter.send}
        />
      )}
      {/* With a message on its way there is nothing to do yet. */}
      {menu && actions.length > 0 && (
        <MessageMenu
          {...menu}
          actions={actions}
          chatType={chat.chatType}
          presenter={presenter}
          onClose={() => setMenu(undefined)}
        />
      )}
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.grey[100] } });
