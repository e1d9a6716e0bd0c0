import { ObservableStore } from './ObservableStore';

/**
 * Notifies lists of a change that the user has made. A list also reloads when the user returns to it, but then the
 * request for the change may still be in flight.
 */
export class ChangeSignal extends ObservableStore<number> {
  constructor() {
    super(0);
  }

  /** Call this once the back end has made the change. */
  report() {
    this.publish(this.value + 1);
  }
}
