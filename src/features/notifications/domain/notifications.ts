import type { CursorInput } from '../../../core/paging';
import type { LogicalTime } from '../../../core/state/OptimisticStore';
import { loadPageIntoStore } from '../../../core/state/loadIntoStore';
import { locate } from '../../../dependency_injection/locator';
import { CircleStore } from '../../circles/domain/CircleStore';
import { withMembership } from '../../circles/domain/withMembership';
import { FollowStore } from '../../profiles/domain/FollowStore';
import * as repository from '../data/notificationsRepository';
import type { InAppNotification } from './inAppNotification';
import { UnreadNotificationsStore } from './UnreadNotificationsStore';

/** Loads the notifications, newest first. */
export const loadNotifications = (cursor: CursorInput) =>
  loadPageIntoStore(() => repository.getNotifications(cursor), storeRelations);

function storeRelations(notification: InAppNotification, requestedAt: LogicalTime) {
  const { type, from, source, isActionDone } = notification;
  if (type === 'follow') locate(FollowStore).put(from.id, isActionDone, requestedAt);
  if (type === 'user_invited_to_a_circle')
    locate(CircleStore).confirm(
      source.id,
      'joined',
      (circle) => withMembership(circle, isActionDone),
      requestedAt,
    );
  return notification;
}

/** Also reloads the number of unread notifications, even if the request failed. */
export async function markAllNotificationsAsRead() {
  await repository.markAllNotificationsAsRead();
  await locate(UnreadNotificationsStore).refresh();
}
