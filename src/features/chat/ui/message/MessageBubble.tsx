import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { ChatType } from '../../domain/chat';
import type { ChatMessageListItem } from '../../domain/open_chat/messageRows';

export const ownBubble = '#0778CC';

const otherBubble: Record<ChatType, string> = {
  SINGLE: colors.blue[200],
  GROUP: colors.blue[200],
  CIRCLE: colors.lightBlue[200],
};

export interface MessageProps {
  item: ChatMessageListItem;
  chatType: ChatType;
}

interface Props extends MessageProps {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The last bubble in a run by one author has a square corner on the author's side. */
export function MessageBubble({ item: { isMine, isFirst }, chatType, style, children }: Props) {
  return (
    <PlainView
      style={[
        styles.bubble,
        { backgroundColor: isMine ? ownBubble : otherBubble[chatType] },
        isFirst && (isMine ? styles.mine : styles.others),
        style,
      ]}
    >
      {children}
    </PlainView>
  );
}

const styles = StyleSheet.create({
  bubble: { maxWidth: '100%', borderRadius: 16, overflow: 'hidden' },
  mine: { borderBottomRightRadius: 0 },
  others: { borderBottomLeftRadius: 0 },
});
