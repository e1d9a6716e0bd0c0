import { Debouncer } from '../../../core/Debouncer';
import { NotifyEventsConnection } from '../../../core/live/liveConnections';
import { parsePushPayload, type NotificationType } from '../../../core/live/PushPayload';
import { locate } from '../../../dependency_injection/locator';
import { UnreadNotificationsStore } from './UnreadNotificationsStore';

/** Live events that aren't in the list of notifications. */
const uncountedTypes: readonly NotificationType[] = ['message', 'comment_reaction'];

/** Keeps the unread count up to date. Returns an unsubscribe function. */
export function subscribeToUnreadNotifications() {
  const store = locate(UnreadNotificationsStore);
  const refreshDebouncer = new Debouncer();
  const refresh = () => void store.refresh();

  refresh();
  const unsubscribe = locate(NotifyEventsConnection).subscribe(
    '',
    (event) => {
      if (!uncountedTypes.includes(parsePushPayload(event).action)) refreshDebouncer.debounceAction(refresh);
    },
    // After a reconnect: events in between were lost.
    refresh,
  );
  return () => {
    unsubscribe();
    refreshDebouncer.cancel();
  };
}
