import { network } from '../device/network';

/** Calls `listener` each time the device comes back online. Returns an unsubscribe function. */
export function onBackOnline(listener: () => void) {
  let before = network.value;
  return network.subscribe((now) => {
    if (before === 'offline' && now === 'online') listener();
    before = now;
  });
}

export async function untilOnline() {
  if (network.value === 'offline') await network.waitForNext((status) => status === 'online');
}
