import { addNetworkStateListener, getNetworkStateAsync, NetworkStateType } from 'expo-network';
import { ObservableStore } from '../state/ObservableStore';

export type ConnectionStatus = 'online' | 'offline';

/** Whether the device is connected to a network, according to the system. */
export const network = new ObservableStore<ConnectionStatus>('online');

const publishStatus = ({ type }: { type?: NetworkStateType }) =>
  network.publish(type === NetworkStateType.NONE ? 'offline' : 'online');

addNetworkStateListener(publishStatus);
void getNetworkStateAsync().then(publishStatus);
