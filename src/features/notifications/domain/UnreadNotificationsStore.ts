import { ObservableStore } from '../../../core/state/ObservableStore';
import { nextLogicalTime, type LogicalTime } from '../../../core/state/OptimisticStore';
import { setAppBadgeCount } from '../../push_notifications/domain/appBadge';
import { getUnreadNotificationsCount } from '../data/notificationsRepository';

/** The unread count on the bell, the tab and the app's icon. */
export class UnreadNotificationsStore extends ObservableStore<number> {
  /** When the current number was requested. */
  #requestedAt: LogicalTime = 0;

  constructor() {
    super(0);
  }

  /** The latest request wins, in whatever order responses arrive. A failed request keeps the old count. */
  async refresh() {
    const requestedAt = nextLogicalTime();
    const count = await getUnreadNotificationsCount();
    if ('failure' in count || requestedAt < this.#requestedAt) return;
    this.#requestedAt = requestedAt;
    this.publish(count.value);
    // Also if the count is the same, because push messages have increased the badge.
    void setAppBadgeCount(count.value);
  }

  /** Ignores responses after the end of the session. */
  close() {
    this.#requestedAt = Infinity;
  }
}
