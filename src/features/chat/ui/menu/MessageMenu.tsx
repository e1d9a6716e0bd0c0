import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FullScreen } from 'ombrel_ui_components/src/full_screen/FullScreenLayer';
import { BlurredOverlay } from 'ombrel_ui_components/src/layout/BlurredOverlay';
import { MovingView } from 'ombrel_ui_components/src/motion/MovingView';
import { transition } from 'ombrel_ui_components/src/motion/transition';
import { logTap } from '../../../../core/analytics/events';
import { askBefore } from '../../../../core/overlays/askBefore';
import { useStrings } from '../../../../localization/strings';
import type { ChatType } from '../../domain/chat';
import type { MessageAction } from '../../domain/chatRights';
import type { ChatMessageListItem } from '../../domain/open_chat/messageRows';
import type { ChatPresenter } from '../ChatPresenter';
import { ChatMessageView } from '../message/ChatMessageView';
import type { MessagePlace } from '../message_list/TouchableMessage';
import { MenuEntries, type MenuAction } from './MenuEntries';
import { QuickReactions } from './QuickReactions';

export interface OpenMenu {
  readonly item: ChatMessageListItem;
  readonly place: MessagePlace;
}

interface Props extends OpenMenu {
  actions: readonly MessageAction[];
  chatType: ChatType;
  presenter: ChatPresenter;
  onClose: () => void;
}

const fade = 300;

/** What can be done with a message. It is shown once more where it stands, above a blurred chat. */
export function MessageMenu({ item, place, actions, chatType, presenter, onClose }: Props) {
  const [isClosing, setIsClosing] = useState(false);
  const { deleteMessageTitle, deleteMessageConfirm } = useStrings();
  const close = () => {
    setIsClosing(true);
    setTimeout(onClose, fade);
  };
  const choose = async (action: MenuAction, label: string) => {
    logTap('chat_message_menu_tap', label);
    if (action === 'delete' && !(await askBefore(deleteMessageTitle, deleteMessageConfirm))) return;
    close();
    void presenter[action](item);
  };
  const react = (reaction: string) => {
    logTap('chat_message_react_tap');
    close();
    presenter.react(item, reaction);
  };

  const { message, isMine } = item;
  const reactions = message.id !== '' && (
    <QuickReactions
      given={message.reactions.flatMap(({ reaction, hasReacted }) => (hasReacted ? [reaction] : []))}
      onReact={react}
    />
  );
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const isTall = place.height >= height;
  const [content, setContent] = useState(0);
  // The message stays where it is, as long as everything around it finds room.
  const above = isTall || !reactions ? 0 : reactionsHeight;
  const lowest = height - bottom - content - margin;
  const start = Math.max(top + margin, Math.min(place.top - above, lowest));
  return (
    <FullScreen onLeave={close}>
      <MovingView style={[StyleSheet.absoluteFill, fading, (isClosing || content === 0) && styles.gone]}>
        <BlurredOverlay onClose={close}>
          <ScrollView contentContainerStyle={[styles.scrolled, { paddingTop: start, paddingBottom: margin }]}>
            <Pressable aria-hidden tabIndex={-1} onPress={close} style={StyleSheet.absoluteFill} />
            <View
              onLayout={({ nativeEvent }) => setContent(nativeEvent.layout.height)}
              style={[styles.column, isMine ? styles.mine : { paddingLeft: place.left }]}
            >
              {!isTall && reactions}
              <View aria-hidden style={[styles.copy, { width: place.width }, isMine && styles.mine]}>
                <ChatMessageView item={item} chatType={chatType} />
              </View>
              {isTall && reactions}
              <MenuEntries
                actions={actions}
                isNotSent={message.status === 'notSent'}
                onChoose={(action, label) => void choose(action, label)}
              />
            </View>
          </ScrollView>
        </BlurredOverlay>
      </MovingView>
    </FullScreen>
  );
}

const margin = 16;
const reactionsHeight = 60;

const fading = transition('opacity', fade);

const styles = StyleSheet.create({
  gone: { opacity: 0 },
  scrolled: { flexGrow: 1 },
  column: { gap: 8, alignItems: 'flex-start', paddingRight: 8, pointerEvents: 'box-none' },
  mine: { alignItems: 'flex-end' },
  copy: { pointerEvents: 'none' },
});
