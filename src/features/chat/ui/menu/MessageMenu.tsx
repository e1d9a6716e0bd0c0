import { useEffect, useRef, useState, type ComponentRef } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FullScreen } from 'ombrel_ui_components/src/full_screen/FullScreenLayer';
import { BlurredOverlay } from 'ombrel_ui_components/src/layout/BlurredOverlay';
import { AnimatedView } from 'ombrel_ui_components/src/motion/AnimatedView';
import { transition } from 'ombrel_ui_components/src/motion/transition';
import type { ChatType } from '../../domain/chat';
import { isDocument } from '../../domain/chatMessage';
import type { MessageAction } from '../../domain/chatRights';
import type { ChatMessageListItem } from '../../domain/open_chat/messageRows';
import type { ChatPresenter } from '../ChatPresenter';
import { ChatMessageView } from '../message/ChatMessageView';
import type { MessagePosition } from '../message_list/TouchableMessage';
import { MenuEntries } from './MenuEntries';
import { QuickReactions } from './QuickReactions';

export interface OpenMenu {
  readonly item: ChatMessageListItem;
  readonly position: MessagePosition;
}

interface Props extends OpenMenu {
  actions: readonly MessageAction[];
  chatType: ChatType;
  presenter: ChatPresenter;
  mayReact: boolean;
  onClose: () => void;
}

const fadeDuration = 300;

/** The menu of a message. Blurs the chat and shows a copy of the message in the same place. */
export function MessageMenu({ item, position, actions, chatType, presenter, mayReact, onClose }: Props) {
  const [isClosing, setIsClosing] = useState(false);
  const close = () => {
    setIsClosing(true);
    setTimeout(onClose, fadeDuration);
  };
  // Ignore taps during the fade-out: the second tap of a double tap would undo the first.
  const choose = async (action: MessageAction, label: string) => {
    if (!isClosing && (await presenter.runMenuAction(item, action, label))) close();
  };
  const react = (reaction: string) => {
    if (isClosing) return;
    close();
    presenter.react(item, reaction);
  };

  const { message, isMine } = item;
  const reactions = mayReact && message.id !== '' && (
    <QuickReactions
      myReactions={message.reactions.flatMap(({ reaction, hasReacted }) => (hasReacted ? [reaction] : []))}
      onReact={react}
    />
  );
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const [contentHeight, setContentHeight] = useState(0);
  const isTall = contentHeight > height - top - bottom - 2 * margin;
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  // Scroll to the actions, which are at the end.
  useEffect(() => {
    if (isTall) scroller.current?.scrollToEnd({ animated: false });
  }, [isTall]);
  // Keep the message in its place if there is enough room for everything around it.
  const heightAbove = isTall || !reactions ? 0 : reactionsHeight;
  const maxTop = height - bottom - contentHeight - margin;
  const paddingTop = Math.max(top + margin, Math.min(position.top - heightAbove, maxTop));
  return (
    <FullScreen onLeave={close}>
      <AnimatedView
        style={[StyleSheet.absoluteFill, fadeTransition, (isClosing || contentHeight === 0) && styles.hidden]}
      >
        <BlurredOverlay onClose={close}>
          <ScrollView
            ref={scroller}
            style={isClosing && styles.untouchable}
            contentContainerStyle={[styles.content, { paddingTop, paddingBottom: bottom + margin }]}
          >
            <Pressable aria-hidden tabIndex={-1} onPress={close} style={StyleSheet.absoluteFill} />
            <View
              onLayout={({ nativeEvent }) => setContentHeight(nativeEvent.layout.height)}
              style={[
                styles.column,
                isMine
                  ? [styles.mine, { paddingRight: width - position.left - position.width }]
                  : { paddingLeft: position.left, paddingRight: 8 },
                isClosing && styles.untouchable,
              ]}
            >
              {!isTall && reactions}
              <View aria-hidden style={[styles.copy, { width: position.width }, isMine && styles.mine]}>
                <ChatMessageView item={item} chatType={chatType} />
              </View>
              {isTall && reactions}
              <MenuEntries
                actions={actions}
                isNotSent={message.status === 'notSent'}
                mediaCount={message.attachments.filter((attachment) => !isDocument(attachment)).length}
                onChoose={(action, label) => void choose(action, label)}
              />
            </View>
          </ScrollView>
        </BlurredOverlay>
      </AnimatedView>
    </FullScreen>
  );
}

const margin = 16;
const reactionsHeight = 60;

const fadeTransition = transition('opacity', fadeDuration);

const styles = StyleSheet.create({
  // Taps during the fade-out go to the page below.
  hidden: { opacity: 0, pointerEvents: 'none' },
  untouchable: { pointerEvents: 'none' },
  content: { flexGrow: 1 },
  column: { gap: 8, alignItems: 'flex-start', pointerEvents: 'box-none' },
  mine: { alignItems: 'flex-end' },
  copy: { pointerEvents: 'none' },
});
