import { isAppInForeground } from '../device/appLifecycle';
import { ObservableStore } from './ObservableStore';

/** The current time, updated every minute. Use it to wait for midnight too: long timers pause during sleep mode. */
export const currentTime = new ObservableStore(Date.now());

function wait() {
  setTimeout(
    () => {
      currentTime.publish(Date.now());
      wait();
    },
    60_000 - (Date.now() % 60_000),
  );
}
wait();
isAppInForeground.subscribe(() => currentTime.publish(Date.now()));
