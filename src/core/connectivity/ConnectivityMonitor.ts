import { network, type ConnectionStatus } from '../device/network';
import { ObservableStore } from '../state/ObservableStore';

type PresentableConnectionStatus = 'none' | 'offline' | 'reconnecting' | 'online';

const settleTime = 1000;
const reconnectingBannerDuration = 15_000;
const onlineBannerDuration = 3000;

/** The connection status that the banner at the top shows. */
export class ConnectivityMonitor {
  static readonly outlivesSession = true;
  readonly status = new ObservableStore<PresentableConnectionStatus>('none');
  #settleTimer: ReturnType<typeof setTimeout> | undefined;
  #nextStatusTimer: ReturnType<typeof setTimeout> | undefined;

  /** Updates `status` when the device goes offline or online for at least a second. Returns an unsubscribe function. */
  start() {
    const showWhenSettled = (status: ConnectionStatus) => {
      clearTimeout(this.#settleTimer);
      this.#settleTimer = setTimeout(() => this.#show(status), settleTime);
    };
    showWhenSettled(network.value);
    return network.subscribe(showWhenSettled);
  }

  #show(status: ConnectionStatus) {
    const wasOffline = ['offline', 'reconnecting'].includes(this.status.value);
    if (wasOffline === (status === 'offline')) return;
    clearTimeout(this.#nextStatusTimer);
    this.status.publish(wasOffline ? 'online' : 'reconnecting');
    this.#nextStatusTimer = setTimeout(
      () => this.status.publish(wasOffline ? 'none' : 'offline'),
      wasOffline ? onlineBannerDuration : reconnectingBannerDuration,
    );
  }
}
