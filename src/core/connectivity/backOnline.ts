import { network } from '../device/network';

/** Calls `listener` each time the device comes back online. Returns an unsubscribe function. */
export function onBackOnline(listener: () => void) {
  let lastStatus = network.value;
  return network.subscribe((status) => {
    if (lastStatus === 'offline' && status === 'online') listener();
    lastStatus = status;
  });
}

export async function waitUntilOnline() {
  if (network.value === 'offline') await network.waitForNext((status) => status === 'online');
}
