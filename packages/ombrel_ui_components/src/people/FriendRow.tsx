import { PersonAvatar } from '../avatars/PersonAvatar';
import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelListTile } from '../rows/OmbrelListTile';
import { formatCompactCount } from '../text/formatCompactCount';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

/** A person who can be tagged: a contact from the phone, or any user of the app, with their followers if known. */
export type FriendEntry = { id: string; name: string; avatarUrl: string; detail?: string } & (
  | { source: 'contact'; phoneLabel?: string }
  | { source: 'ombrel'; followers?: number }
);

/** A row with a person who can be tagged. */
export function FriendRow({ entry, onTap }: { entry: FriendEntry; onTap: () => void }) {
  const { followersCount } = useUiTexts();
  const { followers } = entry.source === 'ombrel' ? entry : {};
  const trailingText =
    entry.source === 'contact'
      ? entry.phoneLabel
      : followers !== undefined && followersCount(formatCompactCount(followers));
  return (
    <OmbrelListTile
      title={entry.name}
      subtitle={entry.detail}
      subtitleStyle={{ fontSize: 14, lineHeight: 16.8 }}
      titleStyle={{ fontWeight: '400' }}
      onTap={onTap}
      style={{ paddingHorizontal: 0 }}
      leading={
        <PersonAvatar
          person={{ id: entry.id, profileImage: entry.avatarUrl }}
          size={36}
          backgroundColor={colors.lightBlue[200]}
        />
      }
      trailing={
        trailingText && (
          <OmbrelText variant="light14" color={colors.grey[600]}>
            {trailingText}
          </OmbrelText>
        )
      }
    />
  );
}
