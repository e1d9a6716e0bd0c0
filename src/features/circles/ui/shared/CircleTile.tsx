import { OmbrelImageOrEmojiAvatar } from 'ombrel_ui_components/src/avatars/OmbrelImageOrEmojiAvatar';
import { circleAvatarProps } from 'ombrel_ui_components/src/posts/postShapes';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { useCircle } from '../../domain/CircleStore';

/** A row in a list of circles. */
export function CircleTile({ circleId, onTap }: { circleId: Id; onTap: () => void }) {
  const circle = useCircle(circleId);
  if (!circle) return null;
  return (
    <OmbrelListTile
      height={50}
      leading={
        <OmbrelImageOrEmojiAvatar
          {...circleAvatarProps(circle)}
          size={40}
          backgroundColor={colors.blue[200]}
          isVerified={circle.isVerified}
        />
      }
      title={circle.name}
      onTap={onTap}
    />
  );
}
