import { ObservableStore } from '../../../core/state/ObservableStore';
import { nextMoment, type Moment } from '../../../core/state/OptimisticStore';
import { setAppBadgeCount } from '../../push_notifications/domain/appBadge';
import { getUnreadNotificationsCount } from '../data/notificationsRepository';

/** The number on the bell, on the tab and on the app's icon. */
export class UnreadNotificationsStore extends ObservableStore<number> {
  /** When the number was asked for that is shown. */
  #askedAt: Moment = 0;

  constructor() {
    super(0);
  }

  /** The newest question wins, whichever answer comes last. A count that can't be had leaves the old one. */
  async refresh() {
    const askedAt = nextMoment();
    const count = await getUnreadNotificationsCount();
    if ('failure' in count || askedAt < this.#askedAt) return;
    this.#askedAt = askedAt;
    this.publish(count.value);
    // Also when it is the same: pushes have counted on from the last one.
    void setAppBadgeCount(count.value);
  }

  /** An answer that comes after the session is about somebody who has left. */
  close() {
    this.#askedAt = Infinity;
  }
}
