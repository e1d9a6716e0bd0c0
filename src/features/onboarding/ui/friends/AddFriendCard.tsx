import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelAvatar } from 'ombrel_ui_components/src/avatars/OmbrelAvatar';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Person } from '../../../../core/session/person';
import { useStrings } from '../../../../localization/strings';
import { useIsFollowing } from '../../../profiles/domain/FollowStore';

type Props = { user: Person; onFollow: (shouldFollow: boolean) => void };

export function AddFriendCard({ user, onFollow }: Props) {
  const isAdded = useIsFollowing(user.id) ?? false;
  const texts = useStrings();
  return (
    <View style={styles.card}>
      <OmbrelAvatar
        image={user.profileImage}
        contentFit="cover"
        size={60}
        fallback={<OmbrelImageAsset name="assets/images/users_bold.webp" width={32} />}
      />
      <View style={styles.names}>
        <OmbrelText variant="regular12" color={colors.grey[600]} numberOfLines={2} style={centeredText}>
          @{user.username}
        </OmbrelText>
      </View>
      <OmbrelButton
        title={isAdded ? texts.addedCapitalized : texts.addAction}
        leadingIcon={
          isAdded ? 'assets/images/green_checkmark.webp' : 'assets/images/invite_friend_empty_white.webp'
        }
        keepIconColors
        wide
        padding={{ left: 4, top: 8, right: 4, bottom: 8 }}
        onTap={() => onFollow(!isAdded)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flex: 1,
    alignItems: 'center',
    gap: 5,
    // On a narrow phone "Added" needs all of the width.
    paddingHorizontal: 4,
    paddingVertical: 12,
    borderRadius: 16,
    backgroundColor: colors.grey[100],
  },
  names: { flex: 1, alignSelf: 'stretch', paddingHorizontal: 4 },
});
