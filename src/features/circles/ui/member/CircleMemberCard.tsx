import { StyleSheet, View } from 'react-native';
import { PersonAvatar } from 'ombrel_ui_components/src/avatars/PersonAvatar';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { VerifiedMark } from 'ombrel_ui_components/src/signs/VerifiedMark';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import type { PublicUser } from '../../../../core/session/publicUser';
import { openUserProfile } from '../../../profiles/domain/openUserProfile';
import { RainbowName } from './RainbowName';

/** A member's picture and names. A tap opens the profile. */
export function CircleMemberCard({ user }: { user: PublicUser }) {
  const { fullName, username, isVerified } = user;
  return (
    <OmbrelPressable onTap={() => void openUserProfile(user.id)} style={styles.card}>
      <PersonAvatar person={user} size={72} />
      <View role="heading" style={styles.names}>
        {fullName !== '' && (
          <OmbrelText variant="bold18" numberOfLines={2}>
            {fullName}
          </OmbrelText>
        )}
        <View style={styles.handle}>
          <RainbowName name={`@${username}`} />
          {isVerified && <VerifiedMark size={20} />}
        </View>
      </View>
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 24 },
  names: { flex: 1, gap: 4 },
  handle: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
