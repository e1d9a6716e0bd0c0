import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { PersonAvatar } from 'ombrel_ui_components/src/avatars/PersonAvatar';
import { openUserProfile } from '../../../profiles/domain/openUserProfile';
import type { ChatMessageListItem } from '../../domain/open_chat/messageRows';

interface Props {
  item: ChatMessageListItem;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Places the user's own messages on the right, and those of others next to their author's avatar. */
export function MessageWithAvatar({ item: { message, isMine, isFirst }, style, children }: Props) {
  // Invitations and glitter bombs show no avatar.
  const showsAvatar = !message.component || message.component.type === 'POST';
  return (
    <PlainView style={[styles.row, isMine && styles.own]}>
      {!isMine && (
        <PlainView style={styles.avatar}>
          {isFirst && showsAvatar && (
            <PersonAvatar
              person={message.author}
              size={32}
              backgroundColor="#84C4FF"
              label={message.author.username}
              onTap={() => void openUserProfile(message.author.id)}
            />
          )}
        </PlainView>
      )}
      <PlainView style={[styles.message, isMine && styles.mine, style]}>{children}</PlainView>
    </PlainView>
  );
}

/** The width of the avatar column. The user's own messages start after it too, instead of filling the whole width. */
const avatarColumnWidth = 42;

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', paddingLeft: 8, paddingRight: 32 },
  own: { justifyContent: 'flex-end', paddingLeft: 8 + avatarColumnWidth, paddingRight: 8 },
  avatar: { width: avatarColumnWidth, justifyContent: 'flex-end' },
  message: { flexShrink: 1, gap: 4, alignItems: 'flex-start', maxWidth: 480 },
  mine: { alignItems: 'flex-end' },
});
