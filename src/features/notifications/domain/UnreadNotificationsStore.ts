import { ObservableStore } from '../../../core/state/ObservableStore';
import { getUnreadNotificationsCount } from '../data/notificationsRepository';

/** The number on the bell. */
export class UnreadNotificationsStore extends ObservableStore<number> {
  constructor() {
    super(0);
  }

  /** A count that can't be had leaves the old one. */
  async refresh() {
    const count = await getUnreadNotificationsCount();
    if ('value' in count) this.publish(count.value);
  }
}
