import { StyleSheet, View, type ViewStyle } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { PersonAvatar } from 'ombrel_ui_components/src/avatars/PersonAvatar';
import { MaybePressable } from 'ombrel_ui_components/src/buttons/MaybePressable';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { formatCompactCount } from 'ombrel_ui_components/src/text/formatCompactCount';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { PublicUser } from '../../../../core/session/publicUser';
import { useStrings } from '../../../../localization/strings';

interface Props {
  user: PublicUser;
  followers: number;
  /** Null if loading it failed. */
  following: number | null;
  vibe: number | null | undefined;
  onFollowersTap: () => void;
}

const maxNameLengthBetweenCounts = 14;

/** A user's picture, names and counts, which are next to short names and below long ones. */
export function ProfileInfo({ user, followers, following, vibe, onFollowersTap }: Props) {
  const { followersCapitalized, followingLabel } = useStrings();
  const isNameLong = Math.max(user.fullName.length, user.username.length) > maxNameLengthBetweenCounts;
  const layout = isNameLong ? styles.inLine : styles.inColumn;
  const followersCount = <Count value={followers} label={followersCapitalized(followers)} style={layout} />;
  const followingCount =
    following === null ? <View /> : <Count value={following} label={followingLabel} style={layout} />;
  const pill = typeof vibe === 'number' && <VibePill vibe={vibe} />;
  if (isNameLong)
    return (
      <View style={styles.info}>
        <Names user={user} />
        <View style={styles.row}>
          <MaybePressable onTap={onFollowersTap} hitSlop={10}>
            {followersCount}
          </MaybePressable>
          {pill}
          {followingCount}
        </View>
      </View>
    );
  return (
    <View style={styles.info}>
      <View style={styles.row}>
        {followersCount}
        <Names user={user} />
        {followingCount}
      </View>
      {pill}
    </View>
  );
}

const Names = ({ user }: { user: PublicUser }) => (
  <View style={styles.names}>
    <PersonAvatar person={user} size={43} contentFit="cover" />
    {user.fullName !== '' && (
      <OmbrelText variant="bold22" role="heading" style={styles.name}>
        {user.fullName}
      </OmbrelText>
    )}
    <OmbrelText variant="medium14" style={styles.name}>
      {user.username}
    </OmbrelText>
  </View>
);

const Count = ({ value, label, style }: { value: number; label: string; style: ViewStyle }) => (
  <View style={style}>
    <OmbrelText variant="semiBold15">{formatCompactCount(value)}</OmbrelText>
    <OmbrelText variant="regular12">{label}</OmbrelText>
  </View>
);

function VibePill({ vibe }: { vibe: number }) {
  const { vibeLabel } = useStrings();
  return (
    <View style={styles.pill}>
      <OmbrelImageAsset name="assets/images/vibe_check_icon.webp" width={16} />
      <OmbrelText variant="semiBold14">{formatCompactCount(vibe)}</OmbrelText>
      <OmbrelText variant="regular14">{vibeLabel}</OmbrelText>
    </View>
  );
}

const styles = StyleSheet.create({
  info: { alignItems: 'center', gap: 8 },
  row: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 4,
    paddingHorizontal: 24,
  },
  names: { flexShrink: 1, maxWidth: '100%', alignItems: 'center', gap: 4, paddingHorizontal: 16 },
  name: { ...centeredText, maxWidth: '100%' },
  inLine: { flexDirection: 'row', alignItems: 'baseline', gap: 4 },
  inColumn: { alignItems: 'center', gap: 2 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    padding: 4,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.blueGrey[400],
  },
});
