import { network, type ConnectionStatus } from '../device/network';
import { ObservableStore } from '../state/ObservableStore';

type PresentableConnectionStatus = 'none' | 'offline' | 'reconnecting' | 'online';

const settled = 1000;
const givesUpAfter = 15_000;
const saysOnlineFor = 3000;

/** The connection status that the banner at the top shows. */
export class ConnectivityMonitor {
  static readonly outlivesSession = true;
  readonly status = new ObservableStore<PresentableConnectionStatus>('none');
  #change: ReturnType<typeof setTimeout> | undefined;
  #next: ReturnType<typeof setTimeout> | undefined;

  /** Follows the device's network, ignoring changes shorter than a second. Returns an unsubscribe function. */
  start() {
    const follow = (status: ConnectionStatus) => {
      clearTimeout(this.#change);
      this.#change = setTimeout(() => this.#show(status), settled);
    };
    follow(network.value);
    return network.subscribe(follow);
  }

  #show(status: ConnectionStatus) {
    const isLost = ['offline', 'reconnecting'].includes(this.status.value);
    if (isLost === (status === 'offline')) return;
    clearTimeout(this.#next);
    this.status.publish(isLost ? 'online' : 'reconnecting');
    this.#next = setTimeout(
      () => this.status.publish(isLost ? 'none' : 'offline'),
      isLost ? saysOnlineFor : givesUpAfter,
    );
  }
}
