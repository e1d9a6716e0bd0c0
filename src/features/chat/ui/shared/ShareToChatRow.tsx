import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { NameWithBadges } from 'ombrel_ui_components/src/signs/NameWithBadges';
import { formatCompactCount } from 'ombrel_ui_components/src/text/formatCompactCount';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import { chatName } from '../../domain/chatName';
import { useChat } from '../../domain/ChatStore';
import { findPartner } from '../../domain/findPartner';
import { ChatAvatar } from '../chat_tab/ChatAvatar';

interface Props {
  chatId: Id;
  isSent: boolean;
  onSend: () => void;
}

/** A chat with a button to send it a post. */
export function ShareToChatRow({ chatId, isSent, onSend }: Props) {
  const chat = useChat(chatId);
  const texts = useStrings();
  if (!chat) return null;
  return (
    <View role="group" aria-label={chatName(chat)} style={styles.row}>
      <ChatAvatar chat={chat} />
      <View style={styles.texts}>
        <NameWithBadges
          name={chatName(chat)}
          isVerified={findPartner(chat)?.isVerified}
          textStyle={styles.name}
        />
        <OmbrelText variant="light14" color={colors.blueGrey[600]} numberOfLines={1}>
          {texts.membersCount(formatCompactCount(chat.participantsCount))}
        </OmbrelText>
      </View>
      {isSent ? (
        <OmbrelButton
          title={texts.sent}
          style="outlined"
          contentColor={colors.blueGrey[700]}
          borderColor={colors.blueGrey[400]}
          opacity={1}
          padding={padding}
          titleStyle={styles.title}
        />
      ) : (
        <OmbrelButton title={texts.sendAction} padding={padding} titleStyle={styles.title} onTap={onSend} />
      )}
    </View>
  );
}

const padding = { left: 24, top: 12, right: 24, bottom: 12 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  texts: { flex: 1 },
  name: { fontSize: 18, lineHeight: 21.6, color: colors.blueGrey[900] },
  title: { fontSize: 14 },
});
