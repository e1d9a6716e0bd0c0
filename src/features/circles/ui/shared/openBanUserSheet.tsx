import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { PersonAvatar } from 'ombrel_ui_components/src/avatars/PersonAvatar';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { confirmAndRun } from '../../../../core/overlays/askToConfirm';
import type { Id } from '../../../../core/paging';
import type { Person } from '../../../../core/session/person';
import { strings } from '../../../../localization/strings';
import { banUser } from '../../domain/banning';

/** Bans a user from a circle after a confirmation. Returns the same as `confirmAndRun`. */
export function openBanUserSheet(circleId: Id, person: Person) {
  const { banUser: title, ban, durationPermanently } = strings();
  return confirmAndRun({
    confirmLabel: ban,
    title,
    act: () => banUser(circleId, person),
    details: (
      <>
        <OmbrelListTile
          title={person.username}
          height={48}
          style={styles.person}
          leading={<PersonAvatar person={person} size={40} isVerified={person.isVerified} />}
        />
        <View style={styles.duration}>
          <OmbrelImageAsset name="assets/images/ban_icon.webp" width={16} />
          <OmbrelText variant="regular16">{durationPermanently}</OmbrelText>
        </View>
      </>
    ),
  });
}

const styles = StyleSheet.create({
  person: { paddingHorizontal: 0 },
  duration: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 12,
    borderRadius: 999,
    borderWidth: 2,
    borderColor: colors.accent,
    backgroundColor: colors.blue[100],
  },
});
