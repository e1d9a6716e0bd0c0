import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelAvatar } from 'ombrel_ui_components/src/avatars/OmbrelAvatar';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { OptionsSheet } from 'ombrel_ui_components/src/sheets/OptionsSheet';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { openSheet } from '../../../../core/overlays/overlays';
import { tellBySheet } from '../../../../core/overlays/tellFailure';
import type { Id } from '../../../../core/paging';
import type { Person } from '../../../../core/session/person';
import { strings } from '../../../../localization/strings';
import { banUser } from '../../domain/banning';

/** Asks before somebody is banned from a circle; answers true once they are. */
export function openBanUserSheet(circleId: Id, person: Person) {
  const { banUser: title, ban, cancel, durationPermanently } = strings();
  return openSheet<true>((close) => (
    <OptionsSheet
      title={title}
      primary={{
        label: ban,
        onTap: async () => 'value' in (await tellBySheet(banUser(circleId, person))) && close(true),
      }}
      secondary={{ label: cancel, onTap: () => close() }}
    >
      <OmbrelListTile
        title={person.username}
        height={48}
        style={styles.person}
        leading={<OmbrelAvatar image={person.profileImage} size={40} isVerified={person.isVerified} />}
      />
      <View style={styles.kind}>
        <OmbrelImageAsset name="assets/images/ban_icon.webp" width={16} />
        <OmbrelText variant="regular16">{durationPermanently}</OmbrelText>
      </View>
    </OptionsSheet>
  ));
}

const styles = StyleSheet.create({
  person: { paddingHorizontal: 0 },
  kind: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 12,
    borderRadius: 999,
    borderWidth: 2,
    borderColor: colors.blue[500],
    backgroundColor: colors.blue[100],
  },
});
