import { addEventListener, getInitialURL } from 'expo-linking';

/** Calls `open` with each link that starts the app or arrives while it runs. */
export function onIncomingLink(open: (url: string) => void) {
  void getInitialURL().then((url) => url && open(url));
  addEventListener('url', ({ url }) => open(url));
}
