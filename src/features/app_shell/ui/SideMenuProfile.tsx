import { StyleSheet, View } from 'react-native';
import { PersonAvatar } from 'ombrel_ui_components/src/avatars/PersonAvatar';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { VerifiedMark } from 'ombrel_ui_components/src/signs/VerifiedMark';
import { formatCompactCount } from 'ombrel_ui_components/src/text/formatCompactCount';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../core/paging';
import { UserStore } from '../../../core/session/UserStore';
import { useStore } from '../../../core/state/useStore';
import { locate } from '../../../dependency_injection/locator';
import { useStrings } from '../../../localization/strings';
import { openFollowers } from '../../profiles/domain/openFollowers';
import { openPrivateProfile } from '../../profiles/domain/openPrivateProfile';
import { SideMenuStore } from '../domain/SideMenuStore';

/** The signed-in user. Counts of 0 are hidden. */
export function SideMenuProfile({ followers, following }: { followers: number; following: number }) {
  const { user } = useStore(locate(UserStore));
  const texts = useStrings();
  return (
    <OmbrelPressable role="none" onTap={openOwnPage} style={styles.profile}>
      <PersonAvatar person={user} size={38} contentFit="cover" />
      <View style={styles.texts}>
        <OmbrelPressable onTap={openOwnPage} style={styles.names}>
          <View style={styles.line}>
            <OmbrelText variant="medium18" numberOfLines={1} style={styles.shrinks}>
              {user.fullName || user.username}
            </OmbrelText>
            {user.isVerified && <VerifiedMark size={20} />}
          </View>
          <OmbrelText variant="light14" color={colors.grey[600]} numberOfLines={1}>
            @{user.username}
          </OmbrelText>
        </OmbrelPressable>
        {(following > 0 || followers > 0) && (
          <View style={styles.counts}>
            <Count value={following} label={texts.followingLabel} />
            {followers > 0 && (
              <OmbrelPressable onTap={() => openOwnFollowers(user.id)} hitSlop={8}>
                <Count value={followers} label={texts.followersCapitalized(followers)} />
              </OmbrelPressable>
            )}
          </View>
        )}
      </View>
    </OmbrelPressable>
  );
}

function openOwnPage() {
  locate(SideMenuStore).publish(false);
  void openPrivateProfile();
}

function openOwnFollowers(userId: Id) {
  locate(SideMenuStore).publish(false);
  void openFollowers(userId);
}

function Count({ value, label }: { value: number; label: string }) {
  if (value === 0) return null;
  return (
    <View style={styles.line}>
      <OmbrelText variant="medium14">{formatCompactCount(value)}</OmbrelText>
      <OmbrelText variant="light14" color={colors.grey[600]}>
        {label}
      </OmbrelText>
    </View>
  );
}

const styles = StyleSheet.create({
  profile: { flexDirection: 'row', gap: 12, paddingHorizontal: 16 },
  texts: { flex: 1 },
  names: { gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  counts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, marginTop: 8 },
  shrinks: { flexShrink: 1 },
});
