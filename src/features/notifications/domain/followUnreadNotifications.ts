import { Debouncer } from '../../../core/Debouncer';
import { NotifyEventsConnection } from '../../../core/live/liveConnections';
import { parsePushPayload, type NotificationType } from '../../../core/live/PushPayload';
import { locate } from '../../../dependency_injection/locator';
import { UnreadNotificationsStore } from './UnreadNotificationsStore';

/** Live events that aren't in the list of notifications. */
const uncounted: readonly NotificationType[] = ['message', 'comment_reaction'];

/** Keeps the unread count up to date. Returns an unsubscribe function. */
export function followUnreadNotifications() {
  const store = locate(UnreadNotificationsStore);
  const burst = new Debouncer();
  const count = () => void store.refresh();

  count();
  const stop = locate(NotifyEventsConnection).follow(
    '',
    (event) => {
      if (!uncounted.includes(parsePushPayload(event).action)) burst.debounceAction(count);
    },
    // After a reconnect: events in between were lost.
    count,
  );
  return () => {
    stop();
    burst.cancel();
  };
}
