import { StyleSheet, View } from 'react-native';
import { OmbrelImageOrEmojiAvatar } from 'ombrel_ui_components/src/avatars/OmbrelImageOrEmojiAvatar';
import { PersonAvatar } from 'ombrel_ui_components/src/avatars/PersonAvatar';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelImageButton } from 'ombrel_ui_components/src/buttons/OmbrelImageButton';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { circleAvatarProps } from 'ombrel_ui_components/src/posts/postShapes';
import { NameWithBadges } from 'ombrel_ui_components/src/signs/NameWithBadges';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../localization/strings';
import { useCircle } from '../../circles/domain/CircleStore';
import type { Chat } from '../domain/chat';
import { chatName } from '../domain/chatName';
import { findPartner, partnerAvatar } from '../domain/findPartner';
import { GroupTitle } from './GroupTitle';

interface Props {
  chat: Chat;
  onSettings: () => void;
}

/** Shows the group, the circle or the other user. */
export const ChatHeader = (props: Props) =>
  props.chat.chatType === 'GROUP' ? <GroupHeader {...props} /> : <AvatarHeader {...props} />;

function GroupHeader({ chat, onSettings }: Props) {
  const { moreOptionsLabel } = useStrings();
  return (
    <OmbrelAppBar
      backgroundColor={colors.grey[100]}
      titleSpacing={8}
      titleView={<GroupTitle chat={chat} />}
      actions={[
        <OmbrelImageButton
          key="settings"
          label={moreOptionsLabel}
          asset="assets/images/more_circle.webp"
          onTap={onSettings}
        />,
      ]}
    />
  );
}

/** For circle and direct chats. */
function AvatarHeader({ chat, onSettings }: Props) {
  const partner = findPartner(chat);
  const circle = useCircle(chat.circleId);
  const avatarProps = { size: 38, backgroundColor: '#F1F7FC' };
  return (
    <OmbrelAppBar
      backgroundColor={colors.grey[100]}
      centerTitle={false}
      titleView={
        <OmbrelPressable onTap={onSettings} style={styles.row}>
          {circle ? (
            <OmbrelImageOrEmojiAvatar {...circleAvatarProps(circle)} {...avatarProps} emojiSize={26} />
          ) : (
            <PersonAvatar person={partnerAvatar(chat)} {...avatarProps} />
          )}
          <View role="heading" style={styles.name}>
            <NameWithBadges
              name={circle?.name ?? chatName(chat)}
              isVerified={circle?.isVerified ?? partner?.isVerified}
            />
          </View>
        </OmbrelPressable>
      }
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingRight: 16 },
  name: { flexShrink: 1 },
});
