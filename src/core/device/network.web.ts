import { ObservableStore } from '../state/ObservableStore';
import type { ConnectionStatus } from './network';

const readStatus = (): ConnectionStatus => (globalThis.navigator?.onLine === false ? 'offline' : 'online');

export const network = new ObservableStore<ConnectionStatus>(readStatus());

for (const change of ['online', 'offline']) {
  globalThis.addEventListener?.(change, () => network.publish(readStatus()));
}
