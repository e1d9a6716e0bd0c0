import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import { ContactAvatar } from './ContactAvatar';
import type { InvitableContact } from './InviteFriendsPresenter';

type Props = { contact: InvitableContact; isInvited: boolean; onInvite: () => void };

export function InviteContactRow({ contact, isInvited, onInvite }: Props) {
  const { name, phoneNumber } = contact;
  const { inviteAction, invitedStatus } = useStrings();
  return (
    <View style={styles.row}>
      <ContactAvatar contact={contact} style={styles.box} />
      <View style={styles.texts}>
        <OmbrelText variant="semiBold16" numberOfLines={2}>
          {name}
        </OmbrelText>
        {phoneNumber !== '' && (
          <OmbrelText variant="regular14" color="#4F5A60" numberOfLines={1}>
            {phoneNumber}
          </OmbrelText>
        )}
      </View>
      {phoneNumber !== '' && (
        <OmbrelButton
          title={isInvited ? invitedStatus : inviteAction}
          leadingIcon={
            isInvited ? 'assets/images/check.webp' : 'assets/images/invite_friend_empty_white.webp'
          }
          contentColor={colors.grey[100]}
          padding={{ left: 16, top: 10, right: 16, bottom: 10 }}
          onTap={isInvited ? undefined : onInvite}
          opacity={1}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 5, paddingHorizontal: 24 },
  box: { width: 60, height: 60, borderRadius: 16, backgroundColor: colors.grey[100] },
  texts: { flex: 1, gap: 2 },
});
