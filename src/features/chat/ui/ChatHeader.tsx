import { StyleSheet, View } from 'react-native';
import { OmbrelImageOrEmojiAvatar } from 'ombrel_ui_components/src/avatars/OmbrelImageOrEmojiAvatar';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { circleFace } from 'ombrel_ui_components/src/posts/postShapes';
import { NameWithBadges } from 'ombrel_ui_components/src/signs/NameWithBadges';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { PublicUser } from '../../../core/session/publicUser';
import { useStrings } from '../../../localization/strings';
import { useCircle } from '../../circles/domain/CircleStore';
import type { Chat } from '../domain/chat';

interface Props {
  chat: Chat;
  /** The other one of a direct chat. */
  partner: PublicUser | undefined;
}

/** Who one is talking with. */
export function ChatHeader(props: Props) {
  return props.chat.chatType === 'GROUP' ? <GroupHeader {...props} /> : <FaceHeader {...props} />;
}

function GroupHeader({ chat: { name, participantsCount } }: Props) {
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
function FaceHeader({ chat, partner }: Props) {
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
              name={circle?.name ?? partner?.username ?? chat.name}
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
