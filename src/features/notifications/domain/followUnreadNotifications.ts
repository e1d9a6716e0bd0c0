import { Debouncer } from '../../../core/Debouncer';
import { NotifyEventsConnection } from '../../../core/live/liveConnections';
import { parsePushPayload, type NotificationType } from '../../../core/live/PushPayload';
import { locate } from '../../../dependency_injection/locator';
import { UnreadNotificationsStore } from './UnreadNotificationsStore';

/** Told live, but not counted: they have their own places. */
const uncounted: readonly NotificationType[] = ['message', 'comment_reaction'];

/** Keeps the number on the bell current; answers how to stop. */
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
    // What was published while the line was down is lost.
    count,
  );
  return () => {
    stop();
    burst.cancel();
  };
}
