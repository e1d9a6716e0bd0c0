import { OmbrelImageOrEmojiAvatar } from 'ombrel_ui_components/src/avatars/OmbrelImageOrEmojiAvatar';
import { JoinButton } from 'ombrel_ui_components/src/buttons/JoinButton';
import { circleAvatarProps } from 'ombrel_ui_components/src/posts/postShapes';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { JoinLabel } from 'ombrel_ui_components/src/signs/JoinLabel';
import { formatCompactCount } from 'ombrel_ui_components/src/text/formatCompactCount';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import { useCircle } from '../../../circles/domain/CircleStore';

/** High enough for a name on two lines. */
export const tileHeight = 66;

interface Props {
  circleId: Id;
  onTap: () => void;
  /** Joins the circle directly. Without it, the user can only join on the circle's page. */
  onJoin?: () => void;
}

export function JoinableCircleTile({ circleId, onTap, onJoin }: Props) {
  const circle = useCircle(circleId);
  const { membersCount } = useStrings();
  if (!circle) return null;
  return (
    <OmbrelListTile
      height={tileHeight}
      leading={
        <OmbrelImageOrEmojiAvatar
          {...circleAvatarProps(circle)}
          size={48}
          backgroundColor={colors.grey[200]}
          isVerified={circle.isVerified}
        />
      }
      title={circle.name}
      titleStyle={titleStyle}
      subtitle={membersCount(formatCompactCount(circle.membersCount))}
      subtitleStyle={subtitleStyle}
      trailing={
        onJoin ? (
          <JoinButton iJoined={circle.iJoined} onTap={circle.iJoined ? onTap : onJoin} />
        ) : (
          <JoinLabel iJoined={circle.iJoined} />
        )
      }
      onTap={onTap}
      style={noPadding}
    />
  );
}

const titleStyle = { lineHeight: 19 };
const subtitleStyle = { fontSize: 14, lineHeight: 18, color: colors.grey[600] };
const noPadding = { paddingHorizontal: 0 };
