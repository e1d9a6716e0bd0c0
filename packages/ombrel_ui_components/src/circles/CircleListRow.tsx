import { OmbrelImageOrEmojiAvatar } from '../avatars/OmbrelImageOrEmojiAvatar';
import { useUiTexts } from '../OmbrelUiProvider';
import { circleAvatarProps, type Circle } from '../posts/postShapes';
import { OmbrelListTile } from '../rows/OmbrelListTile';
import { OmbrelTag } from '../signs/OmbrelTag';
import { VerifiedMark } from '../signs/VerifiedMark';
import { colors } from '../theme/colors';

type Props = { circle: Circle; onTap: () => void; isRecent?: boolean };

/** A circle in a list to choose from. */
export function CircleListRow({ circle, onTap, isRecent }: Props) {
  const { membersCount, joinedLabel } = useUiTexts();
  const { name, isVerified, iJoined } = circle;
  return (
    <OmbrelListTile
      height={60}
      leading={
        <OmbrelImageOrEmojiAvatar
          {...circleAvatarProps(circle)}
          size={40}
          backgroundColor={colors.blue[200]}
        />
      }
      title={name}
      titleBadge={isVerified && <VerifiedMark size={20} />}
      subtitle={`${membersCount(circle.membersCount)}${iJoined ? ` • ${joinedLabel}` : ''}`}
      subtitleStyle={subtitleStyle}
      trailing={isRecent && <RecentCircleTag />}
      onTap={onTap}
    />
  );
}

function RecentCircleTag() {
  return <OmbrelTag text={useUiTexts().recentLabel} textStyle={tagTextStyle} style={tagStyle} />;
}

const subtitleStyle = { fontSize: 10, lineHeight: 12, color: colors.grey[600] };
const tagTextStyle = {
  fontSize: 12,
  lineHeight: 14.4,
  fontWeight: '500',
  color: colors.blueGrey[600],
} as const;
const tagStyle = {
  borderWidth: 1,
  borderColor: colors.blueGrey[500],
  borderRadius: 17,
  alignSelf: 'center',
} as const;
