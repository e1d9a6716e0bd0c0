import type { CursorInput } from '../../../core/paging';
import type { Moment } from '../../../core/state/OptimisticStore';
import { putPage } from '../../../core/state/putAnswer';
import { locate } from '../../../dependency_injection/locator';
import { CircleStore } from '../../circles/domain/CircleStore';
import { withMembership } from '../../circles/domain/withMembership';
import { FollowStore } from '../../profiles/domain/FollowStore';
import * as repository from '../data/notificationsRepository';
import type { InAppNotification } from './inAppNotification';
import { UnreadNotificationsStore } from './UnreadNotificationsStore';

/** Loads the notifications, newest first. */
export const loadNotifications = (cursor: CursorInput) =>
  putPage(() => repository.getNotifications(cursor), putWhatItTells);

function putWhatItTells(notification: InAppNotification, askedAt: Moment) {
  const { type, from, source, isAnswered } = notification;
  if (type === 'follow') locate(FollowStore).put(from.id, isAnswered, askedAt);
  if (type === 'user_invited_to_a_circle')
    locate(CircleStore).confirm(source.id, 'joined', (circle) => withMembership(circle, isAnswered), askedAt);
  return notification;
}

/** Also reloads the number of unread notifications, even if the request failed. */
export async function markAllNotificationsAsRead() {
  await repository.markAllNotificationsAsRead();
  await locate(UnreadNotificationsStore).refresh();
}
