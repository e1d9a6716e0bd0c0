import { isAppInForeground } from '../device/appLifecycle';
import { ObservableStore } from './ObservableStore';

/** The current time, updated every minute. Also use it to wait for midnight, because long timers pause in sleep mode. */
export const currentTime = new ObservableStore(Date.now());

function scheduleUpdate() {
  setTimeout(
    () => {
      currentTime.publish(Date.now());
      scheduleUpdate();
    },
    60_000 - (Date.now() % 60_000),
  );
}
scheduleUpdate();
isAppInForeground.subscribe(() => currentTime.publish(Date.now()));
