import { useEffect, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { InputDisabledNotice } from 'ombrel_ui_components/src/notices/InputDisabledNotice';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useIsInFront } from 'ombrel_ui_components/src/visibility/useIsInFront';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import { useCircle } from '../../circles/domain/CircleStore';
import type { Chat } from '../domain/chat';
import { canSendMessages, messageActions } from '../domain/chatRights';
import { ChatHeader } from './ChatHeader';
import { ChatPresenter } from './ChatPresenter';
import { ChatInputBar } from './composer/ChatInputBar';
import { MessageMenu, type OpenMenu } from './menu/MessageMenu';
import { ChatMessageList } from './messages/ChatMessageList';
import type { MessageTaps } from './messages/TouchableMessage';

/** An open chat of any kind. */
export default function ChatPage({ chat }: { chat: Chat }) {
  const [{ myRole, partner }, presenter] = usePresenter(ChatPresenter, chat);
  const { messages } = presenter;
  const circle = useCircle(chat.circleId);
  const canAttach = circle?.permissions.canAttachFiles ?? true;
  const { chatDisabledOrNoPermission } = useStrings();
  const { bottom } = useSafeAreaInsets();
  const [menu, setMenu] = useState<OpenMenu>();
  const openMenu: MessageTaps['onMenu'] = (item, place) => {
    const actions = messageActions(item, { chatType: chat.chatType, circle, myRole });
    // With a message on its way there is nothing to do yet.
    if (actions.length > 0) setMenu({ item, place, actions });
  };

  const isInFront = useIsInFront();
  useEffect(() => (isInFront ? messages.show() : undefined), [isInFront, messages]);

  return (
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={-bottom} style={styles.page}>
      <ChatHeader chat={chat} partner={partner} />
      <ChatMessageList
        messages={messages}
        chatType={chat.chatType}
        taps={{ onDoubleTap: presenter.like, onMenu: openMenu }}
      />
      {circle && !canSendMessages(circle) ? (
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
      {menu && (
        <MessageMenu
          {...menu}
          chatType={chat.chatType}
          presenter={presenter}
          onClose={() => setMenu(undefined)}
        />
      )}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.grey[100] } });
