import { appIsInFront } from '../device/appLifecycle';
import { ObservableStore } from './ObservableStore';

/** Now, anew with each minute of the clock. One long wait would end hours late on a computer that has slept. */
export const minute = new ObservableStore(Date.now());

function wait() {
  setTimeout(
    () => {
      minute.publish(Date.now());
      wait();
    },
    60_000 - (Date.now() % 60_000),
  );
}
wait();
appIsInFront.subscribe(() => minute.publish(Date.now()));
