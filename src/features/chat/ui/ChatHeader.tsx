import { StyleSheet, View } from 'react-native';
import { OmbrelImageOrEmojiAvatar } from 'ombrel_ui_components/src/avatars/OmbrelImageOrEmojiAvatar';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { circleFace } from 'ombrel_ui_components/src/posts/postShapes';
import { NameWithBadges } from 'ombrel_ui_components/src/signs/NameWithBadges';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../localization/strings';
import { useCircle } from '../../circles/domain/CircleStore';
import type { Chat } from '../domain/chat';
import { chatName } from '../domain/chatName';
import { findPartner } from '../domain/findPartner';

/** Who one is talking with. */
export function ChatHeader({ chat }: { chat: Chat }) {
  return chat.chatType === 'GROUP' ? <GroupHeader chat={chat} /> : <FaceHeader chat={chat} />;
}

function GroupHeader({ chat: { name, participantsCount } }: { chat: Chat }) {
  const { membersCount } = useStrings();
  return (
    <OmbrelAppBar
      backgroundColor={colors.grey[100]}
      titleSpacing={8}
      titleView={
        <View style={styles.group}>
          <OmbrelText variant="medium18" role="heading" numberOfLines={1}>
            {name}
          </OmbrelText>
          <OmbrelText variant="regular14" color={colors.grey[600]} numberOfLines={1}>
            {membersCount(participantsCount)}
          </OmbrelText>
        </View>
      }
    />
  );
}

/** A circle, or the other one of two. */
function FaceHeader({ chat }: { chat: Chat }) {
  const partner = findPartner(chat);
  const circle = useCircle(chat.circleId);
  const face = circle
    ? circleFace(circle)
    : { imageUrl: partner?.profileImage ?? chat.chatImage, emoji: '😃' };
  return (
    <OmbrelAppBar
      backgroundColor={colors.grey[100]}
      centerTitle={false}
      titleView={
        <View style={styles.row}>
          <OmbrelImageOrEmojiAvatar {...face} size={38} emojiSize={26} backgroundColor="#F1F7FC" />
          <View role="heading" style={styles.name}>
            <NameWithBadges
              name={circle?.name ?? chatName(chat)}
              isVerified={circle?.isVerified ?? partner?.isVerified}
            />
          </View>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  group: { alignItems: 'center', maxWidth: '100%' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingRight: 16 },
  name: { flexShrink: 1 },
});
