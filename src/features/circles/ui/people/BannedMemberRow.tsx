import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelBusyButton } from 'ombrel_ui_components/src/buttons/OmbrelBusyButton';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useSecondsLeft } from 'ombrel_ui_components/src/time/useSecondsLeft';
import { useStrings } from '../../../../localization/strings';
import { PersonRow } from '../../../profiles/ui/shared/PersonRow';
import type { BannedMember } from '../../domain/banning';

interface Props {
  member: BannedMember;
  onUnban: (member: BannedMember) => Promise<unknown>;
}

/** A banned user, with a button to lift a permanent ban, or the time left of a temporary one. */
export function BannedMemberRow({ member, onUnban }: Props) {
  const { person, hours } = member;
  const { unbanAction } = useStrings();
  return (
    <PersonRow
      person={person}
      trailing={
        hours > 0 ? (
          <HoursLeft member={member} />
        ) : (
          <OmbrelBusyButton
            title={unbanAction}
            style="outlined"
            contentColor={colors.red[600]}
            padding={padding}
            onTap={() => onUnban(member)}
          />
        )
      }
    />
  );
}

function HoursLeft({ member: { bannedAt, hours } }: { member: BannedMember }) {
  const { hoursRemaining } = useStrings();
  const seconds = useSecondsLeft(bannedAt, hours * 3600);
  return (
    <View style={styles.timeLeft}>
      <OmbrelImageAsset name="assets/images/ban_icon.webp" width={16} />
      {seconds > 0 && (
        <OmbrelText variant="regular14" color={colors.blueGrey[700]}>
          {hoursRemaining(String(Math.floor(seconds / 3600)))}
        </OmbrelText>
      )}
    </View>
  );
}

const padding = { left: 16, top: 10, right: 16, bottom: 10 };

const styles = StyleSheet.create({ timeLeft: { flexDirection: 'row', alignItems: 'center', gap: 6 } });
