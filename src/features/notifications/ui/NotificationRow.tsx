import { FollowButton } from 'ombrel_ui_components/src/buttons/FollowButton';
import { NotificationActionButton } from 'ombrel_ui_components/src/notifications/NotificationActionButton';
import {
  NotificationAvatar,
  NotificationInfoIcon,
  NotificationThumbnail,
} from 'ombrel_ui_components/src/notifications/NotificationPictures';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../core/paging';
import { useStrings } from '../../../localization/strings';
import { useCircle } from '../../circles/domain/CircleStore';
import { useIsFollowing } from '../../profiles/domain/FollowStore';
import type { InAppNotification } from '../domain/inAppNotification';
import { targetOf } from '../domain/targetOf';
import { describeNotification } from './describeNotification';

interface Taps {
  onOpen: (notification: InAppNotification) => void;
  onFollow: (userId: Id, shouldFollow: boolean) => void;
  onJoin: (circleId: Id) => void;
}
type Props = Taps & { notification: InAppNotification };

/** A notification, with a button to follow back or join the circle. */
export function NotificationRow(props: Props) {
  const { notification, onOpen } = props;
  const { leading, title, subtitle, thumbnail } = describeNotification(notification, useStrings());
  return (
    <OmbrelListTile
      title={title}
      subtitle={subtitle}
      subtitleMaxLines={3}
      height={75}
      leading={drawLeading(leading)}
      trailing={thumbnail ? <NotificationThumbnail imageUrl={thumbnail} /> : <Answer {...props} />}
      onTap={targetOf(notification) && (() => onOpen(notification))}
    />
  );
}

function drawLeading(leading: ReturnType<typeof describeNotification>['leading']) {
  if (leading === 'info') return <NotificationInfoIcon />;
  return leading?.avatar ? <NotificationAvatar imageUrl={leading.avatar} /> : undefined;
}

function Answer({ notification, onFollow, onJoin }: Props) {
  if (notification.type === 'follow') return <FollowBack userId={notification.from.id} onFollow={onFollow} />;
  if (notification.type === 'user_invited_to_a_circle')
    return <Join notification={notification} onJoin={onJoin} />;
  return null;
}

function FollowBack({ userId, onFollow }: Pick<Taps, 'onFollow'> & { userId: Id }) {
  const isFollowing = useIsFollowing(userId) ?? false;
  return (
    <FollowButton
      isFollowing={isFollowing}
      followingColor={colors.accent}
      onTap={() => onFollow(userId, !isFollowing)}
    />
  );
}

function Join({ notification, onJoin }: Pick<Props, 'notification' | 'onJoin'>) {
  const { source, isActionDone } = notification;
  const circle = useCircle(source.id);
  const { join, joinedLabel } = useStrings();
  return (
    <NotificationActionButton
      title={join}
      doneTitle={joinedLabel}
      isDone={circle?.iJoined ?? isActionDone}
      onTap={() => onJoin(source.id)}
    />
  );
}
