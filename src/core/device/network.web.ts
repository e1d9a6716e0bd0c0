import { ObservableStore } from '../state/ObservableStore';
import type { ConnectionStatus } from './network';

const status = (): ConnectionStatus => (globalThis.navigator?.onLine === false ? 'offline' : 'online');

export const network = new ObservableStore<ConnectionStatus>(status());

for (const change of ['online', 'offline']) {
  globalThis.addEventListener?.(change, () => network.publish(status()));
}
