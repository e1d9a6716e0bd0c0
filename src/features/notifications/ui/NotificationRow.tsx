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
import { getNotificationTarget } from '../domain/getNotificationTarget';
import { describeNotification } from './describeNotification';

interface TapHandlers {
  onOpen: (notification: InAppNotification) => void;
  onFollow: (userId: Id, shouldFollow: boolean) => void;
  onJoin: (circleId: Id) => void;
}
type Props = TapHandlers & { notification: InAppNotification };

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
      leading={renderLeading(leading)}
      trailing={thumbnail ? <NotificationThumbnail imageUrl={thumbnail} /> : <ActionButton {...props} />}
      onTap={getNotificationTarget(notification) && (() => onOpen(notification))}
    />
  );
}

function renderLeading(leading: ReturnType<typeof describeNotification>['leading']) {
  if (leading === 'info') return <NotificationInfoIcon />;
  return leading?.avatar ? <NotificationAvatar imageUrl={leading.avatar} /> : undefined;
}

function ActionButton({ notification, onFollow, onJoin }: Props) {
  if (notification.type === 'follow')
    return <FollowBackButton userId={notification.from.id} onFollow={onFollow} />;
  if (notification.type === 'user_invited_to_a_circle')
    return <JoinCircleButton notification={notification} onJoin={onJoin} />;
  return null;
}

function FollowBackButton({ userId, onFollow }: Pick<TapHandlers, 'onFollow'> & { userId: Id }) {
  const isFollowing = useIsFollowing(userId) ?? false;
  return (
    <FollowButton
      isFollowing={isFollowing}
      followingColor={colors.accent}
      onTap={() => onFollow(userId, !isFollowing)}
    />
  );
}

function JoinCircleButton({ notification, onJoin }: Pick<Props, 'notification' | 'onJoin'>) {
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
