import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { OmbrelAvatar } from 'ombrel_ui_components/src/avatars/OmbrelAvatar';
import type { ChatMessageListItem } from '../../domain/messageRows';

interface Props {
  item: ChatMessageListItem;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Where a message stands: one's own on the right, those of others beside their author's picture. */
export function MessageBesideFace({ item: { message, isMine, isFirst }, style, children }: Props) {
  // Of what brings something else than words only a shared post is somebody's own.
  const isOwnWork = !message.component || message.component.type === 'POST';
  return (
    <PlainView style={[styles.side, isMine && styles.mine]}>
      {!isMine && (
        <PlainView style={styles.face}>
          {isFirst && isOwnWork && (
            <OmbrelAvatar image={message.author.profileImage} size={32} backgroundColor="#84C4FF" />
          )}
        </PlainView>
      )}
      <PlainView style={[styles.message, isMine && styles.mine, style]}>{children}</PlainView>
    </PlainView>
  );
}

const styles = StyleSheet.create({
  side: { flex: 1, flexDirection: 'row', paddingHorizontal: 8 },
  mine: { justifyContent: 'flex-end', alignItems: 'flex-end' },
  face: { width: 42, justifyContent: 'flex-end' },
  message: { flexShrink: 1, gap: 4, alignItems: 'flex-start', maxWidth: 480 },
});
